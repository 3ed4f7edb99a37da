namespace Cairnfall.Stage;

/// The style of letters, in shares of the text size: outline width, extra boldness, and how far the outline drops like a shadow.
public readonly record struct TextLook(float Outline, float Bold, float Drop)
{
    /// For text on a quiet panel.
    public static readonly TextLook Plain = new(0, 0, 0);

    /// For buttons, counters and everything over pictures.
    public static readonly TextLook Outlined = new(0.1f, 0.012f, 0.04f);

    /// For titles, damage and victory.
    public static readonly TextLook Thick = new(0.13f, 0.022f, 0.07f);
}
