namespace Cairnfall.Stage;

/// What a quality level draws. Levels are chosen when a match starts; changing them takes a moment.
internal sealed record PaintLevel
{
    /// Texels on each side; 0 draws soft spots instead.
    public int ShadowSize { get; init; }
    public bool HasSoftShadows { get; init; }
    public bool HasFineShapes { get; init; }

    /// Things get dark lines too, not only bodies.
    public bool OutlinesThings { get; init; } = true;

    /// Share of the grass.
    public float Grass { get; init; } = 1;

    /// The world is drawn with at most so many lines and then stretched.
    public int MostLines { get; init; } = int.MaxValue;

    private static readonly PaintLevel[] Levels =
    [
        new() { Grass = 0.4f, MostLines = 540, OutlinesThings = false },
        new() { ShadowSize = 1024, Grass = 0.8f, MostLines = 1080 },
        new() { ShadowSize = 2048, HasSoftShadows = true, HasFineShapes = true },
    ];

    public static PaintLevel Of(int quality) => Levels[quality];
}
