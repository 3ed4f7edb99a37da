namespace Cairnfall.Stage;

/// A colour of the palette as everything raised shows it: light above, full below.
public readonly record struct Hue(Color Light, Color Full)
{
    /// The side of a thick thing that turns away from the light.
    public Color Deep => Color.Lerp(Full, Palette.Ink, 0.5f);
}
