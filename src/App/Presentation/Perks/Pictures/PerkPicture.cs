using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// A perk's picture, and the colour behind it. The picture is a collage of small models, listed from the back to the front
/// on a sheet from about -1 to 1; x is right and y is up.
/// </summary>
public sealed class PerkPicture(Hue hue, params Piece[] pieces)
{
    /// <summary>Units between two pieces, so that they do not cut through each other.</summary>
    private const float Layer = 1.6f;

    public static readonly Hue
        Might = new(Color.Hex(0xFFB867), Color.Hex(0xE2543E)),
        Guard = new(Color.Hex(0x86D2FF), Color.Hex(0x3A74DC)),
        Life = new(Color.Hex(0xB9F07E), Color.Hex(0x39A85C)),
        Swift = new(Color.Hex(0xFFE47A), Color.Hex(0xF29A2E)),
        Magic = new(Color.Hex(0xB49CFF), Color.Hex(0x5E44D0)),
        Company = new(Color.Hex(0x6FE0D0), Color.Hex(0x1C8A96));

    /// <summary>More from the front than a portrait's, since the pieces are flat.</summary>
    private static readonly Daylight light = Daylight.Portrait with
    {
        Direction = new(-0.4f, 0.6f, -1), Brightest = new(-0.4f, 0.55f, -1), Sky = new(0.5f, 0.5f, 0.58f),
    };

    public Hue Hue => hue;

    public Still Still { get; } = Draw(pieces, outline: 4.5f);

    /// <summary>With a thinner outline, for sizes below 100.</summary>
    public Still Small { get; } = Draw(pieces, outline: 2);

    private static Still Draw(Piece[] pieces, float outline) => new(set =>
    {
        for (var i = 0; i < pieces.Length; i++)
            pieces[i].Stand(set, depth: (pieces.Length / 2f - i) * Layer);
    })
    {
        Down = 0, Outline = outline, Light = light,
    };
}
