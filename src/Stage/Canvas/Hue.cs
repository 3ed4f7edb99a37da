namespace Cairnfall.Stage;

/// <summary>A palette colour as a gradient: light at the top, full at the bottom.</summary>
public readonly record struct Hue(Color Light, Color Full)
{
    /// <summary>The darker tone for the side of a raised element.</summary>
    public Color Deep => Color.Lerp(Full, Palette.Ink, 0.5f);
}
