namespace Cairnfall.Stage;

/// How letters are inked, in shares of the text size: the outline around them, how much fatter they are, how far the
/// outline hangs down like a shadow.
public readonly record struct TextLook(float Outline, float Bold, float Drop)
{
    /// On a quiet panel.
    public static readonly TextLook Plain = new(0, 0, 0);

    /// Buttons, counters, everything over pictures.
    public static readonly TextLook Outlined = new(0.1f, 0.012f, 0.04f);

    /// Titles, damage, victory.
    public static readonly TextLook Thick = new(0.13f, 0.022f, 0.07f);
}
