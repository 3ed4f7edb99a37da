namespace Cairnfall.Stage;

/// A palette colour as a gradient: light at the top, full at the bottom.
public readonly record struct Hue(Color Light, Color Full)
{
    /// The darker tone for the side of a raised element.
    public Color Deep => Color.Lerp(Full, Palette.Ink, 0.5f);
}
