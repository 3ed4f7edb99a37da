namespace Cairnfall.Stage;

/// <summary>Letter style, in shares of the text size: outline width, extra boldness, and how far the outline drops as a shadow.</summary>
public readonly record struct TextLook(float Outline, float Bold, float Drop)
{
    /// <summary>For text on a quiet panel.</summary>
    public static readonly TextLook Plain = new(0, 0, 0);

    /// <summary>For buttons, counters and everything over pictures.</summary>
    public static readonly TextLook Outlined = new(0.1f, 0.012f, 0.04f);

    /// <summary>For titles, damage and victory.</summary>
    public static readonly TextLook Thick = new(0.13f, 0.022f, 0.07f);
}
