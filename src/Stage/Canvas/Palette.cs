/*
 * Gathers the colours, hues and panel looks that the interface's parts share. Fields are
 * initialised from top to bottom, and creating a PanelLook reads Ink for its default outline
 * colour. Ink therefore has to stay above the panel looks, or they would take over an unset
 * colour.
 */
namespace Cairnfall.Stage;

public static class Palette
{
    /// <summary>Outlines: a dark violet, never black.</summary>
    public static readonly Color Ink = Color.Hex(0x241A38);
    /// <summary>
    /// PanelLook.Draw takes its shadow colour from here and replaces the alpha.
    /// </summary>
    public static readonly Color Shade = Color.Hex(0x140C24);
    public static readonly Color Track = Color.Hex(0x4A3F63);

    /// <summary>Text without outline, on wells, bubbles and dark panels. On the brighter windows letters need their outline.</summary>
    public static readonly Color Pale = Color.Hex(0xE3E0F5), Muted = Color.Hex(0xB7B2D6), Golden = Color.Hex(0xFFD65A),
        Good = Color.Hex(0x8DFB7E), Bad = Color.Hex(0xFF9C8C);

    /// <summary>
    /// A hue pairs two tones; AddBar, for example, paints its fill from Light at the top to Full at
    /// the bottom.
    /// </summary>
    public static readonly Hue Orange = new(Color.Hex(0xFFB04A), Color.Hex(0xF37635));
    public static readonly Hue Blue = new(Color.Hex(0x7CC8FF), Color.Hex(0x3D86E8));
    public static readonly Hue Green = new(Color.Hex(0x8FEFA0), Color.Hex(0x2FB46C));
    public static readonly Hue Red = new(Color.Hex(0xFF9A84), Color.Hex(0xE04F4C));
    public static readonly Hue Violet = new(Color.Hex(0xA794FF), Color.Hex(0x6A50DC));
    public static readonly Hue Gold = new(Color.Hex(0xFFE36A), Color.Hex(0xFF9A1F));
    public static readonly Hue Steel = new(Color.Hex(0xD3DCEB), Color.Hex(0x8F9DBA));
    public static readonly Hue Locked = new(Color.Hex(0x9A98AB), Color.Hex(0x6D6B7E));

    public static readonly Hue Health = new(Color.Hex(0xA2F47E), Color.Hex(0x4CC63C));
    public static readonly Hue Charge = new(Color.Hex(0x9FE4FF), Color.Hex(0x3FA6EA));
    public static readonly Hue Wound = new(Color.Hex(0xFF8D76), Color.Hex(0xDE3C3C));

    public static readonly PanelLook Window = new(Color.Hex(0x5D6CC0), Color.Hex(0x3F4A94))
        { Radius = 36, Outline = 6, InnerEdge = 3, Shadow = 18 };
    /// <summary>
    /// The radius is Window's 36 less its inner edge of 3, so a header on the window's fill follows
    /// the same corners.
    /// </summary>
    public static readonly PanelLook Header = new(Color.Hex(0x7F90EA), Color.Hex(0x6475D0)) { Radius = 33 };
    public static readonly PanelLook Well = new(Color.Hex(0x272E63), Color.Hex(0x2F3874)) { Radius = 26 };
    public static readonly PanelLook Dark = new(Color.Hex(0x2F2747, 0.85f)) { Radius = 18, InnerEdge = 2 };
    public static readonly PanelLook Bubble = new(Color.Hex(0x3A3158), Color.Hex(0x2F2747))
        { Radius = 20, Outline = 4, InnerEdge = 2, Shadow = 12 };
}
