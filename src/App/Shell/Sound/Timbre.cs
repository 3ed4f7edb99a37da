using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>
/// How a hard thing rings when it is struck: in several partials, the higher ones softer and shorter. Their ratios to the lowest pitch
/// tell the ear what it is made of.
/// </summary>
public sealed record Timbre(params (float Ratio, float Loudness)[] Partials)
{
    public static readonly Timbre
        Wood = new((1, 1), (2.57f, 0.3f), (4.95f, 0.07f)),
        Bone = new((1, 1), (1.47f, 0.35f), (2.09f, 0.12f)),
        Stone = new((1, 1), (1.52f, 0.5f), (2.24f, 0.15f)),
        Clay = new((1, 1), (1.34f, 0.5f), (1.83f, 0.3f)),
        Iron = new((1, 1), (1.19f, 0.6f), (1.56f, 0.5f), (2.02f, 0.3f)),
        Glass = new((1, 1), (2.32f, 0.3f), (4.25f, 0.14f)),
        Gut = new((1, 1), (2, 0.5f), (3, 0.28f), (4, 0.12f)),

        // Tuned bars for rewards. Their second partial lies two octaves up, so that a low note leaves the band of the warnings free.
        Chime = new((1, 1), (4, 0.16f), (9.3f, 0.07f));

    /// <summary>`seconds` is how long the lowest partial rings.</summary>
    public SoundLayer[] Struck(float pitch, float seconds, float loudness = 1, float at = 0)
        => [.. Partials.Select(partial => new SoundLayer
        {
            At = at, Seconds = seconds / MathF.Sqrt(partial.Ratio), Tone = loudness * partial.Loudness, Attack = 0.001f,
            Pitch = (pitch * partial.Ratio, pitch * partial.Ratio),
        })];

    /// <summary>Notes from the Pentatonic, one after the other.</summary>
    public SoundLayer[] Run(float between, float seconds, params int[] steps)
        => [.. steps.SelectMany((step, i) => Struck(Pentatonic.Pitch(step), seconds, at: i * between))];
}
