using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>What a quality level draws. It changes only behind a loading screen, because that takes a moment.</summary>
internal sealed record PaintLevel
{
    /// <summary>Texels on each side of the shadow map. With 0, blob shadows are drawn instead.</summary>
    public int ShadowSize { get; init; }

    /// <summary>Units around the middle of the picture that have shadows.</summary>
    public float ShadowReach { get; init; } = 17;
    public bool HasSoftShadows { get; init; }

    /// <summary>Outlines all props, not only figures and the models that stand out.</summary>
    public bool OutlinesThings { get; init; } = true;

    /// <summary>The share of the grass that is drawn.</summary>
    public float Grass { get; init; } = 1;

    /// <summary>The render scale: above 1 it supersamples for smooth edges.</summary>
    public float Fineness { get; init; } = 1;
    public int MostLines { get; init; }

    private static readonly PaintLevel[] Levels =
    [
        new() { Grass = 0.4f, MostLines = 720, OutlinesThings = false },
        new() { ShadowSize = 1024, Grass = 0.8f, Fineness = 1.5f, MostLines = 1620 },
        new() { ShadowSize = 2048, HasSoftShadows = true, Fineness = 2, MostLines = 2880 },
    ];

    /// <summary>The best level with shadows as fine as its own, on the smaller area that a still shows.</summary>
    public static PaintLevel OfStills => Levels[^1] with { ShadowSize = 1024, ShadowReach = 8.5f };

    public static PaintLevel Of(int quality) => Levels[quality];

    /// <summary>The render target's size for a window: larger for smooth edges, smaller for speed.</summary>
    public Vector2 SizeFor(Vector2 window) => Vector2.Round(window * MathF.Min(Fineness, MostLines / window.Y));
}
