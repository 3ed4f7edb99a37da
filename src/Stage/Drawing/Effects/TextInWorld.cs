using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// Text in the world that faces the camera, for names and floating numbers. Drawn over all geometry.
/// Takes _Color and _Alpha on top of its own colours.
/// </summary>
public sealed class TextInWorld : Drawn
{
    private readonly TextBlock block = new();

    public string Text { get; set; } = "";

    /// <summary>The text size, in units.</summary>
    public float Size { get; set; } = 0.5f;
    public Color Color { get; set; } = Color.White;

    /// <summary>The bottom colour of a gradient; null for a single colour.</summary>
    public Color? Shade { get; set; }
    public TextLook Look { get; set; } = TextLook.Thick;
    public Color Ink { get; set; } = Palette.Ink;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>The width of the text and the height of its line, in units, before the object's scale.</summary>
    public Vector2 Extent => Laid.Size;

    internal TextBlock Laid
    {
        get
        {
            block.Set(Text, Size, align: 0.5f);
            return block;
        }
    }
}
