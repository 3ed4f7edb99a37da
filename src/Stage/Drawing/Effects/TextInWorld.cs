namespace Cairnfall.Stage;

/// Letters that stand in the world and face the camera: names, numbers that rise and fade.
/// Drawn over everything that stands. Takes _Color and _Alpha on top of its own colours.
public sealed class TextInWorld : Drawn
{
    public string Text { get; set; } = "";

    /// Of the letters, in units.
    public float Size { get; set; } = 0.5f;
    public Color Color { get; set; } = Color.White;

    /// The lower end of the letters, for a gradient.
    public Color? Shade { get; set; }
    public TextLook Look { get; set; } = TextLook.Thick;
    public Color Ink { get; set; } = Palette.Ink;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    internal TextBlock Block { get; } = new();
}
