using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The loading picture: evening hills, and a cairn that lights up stone by stone during the boot. Every screen shown before the
/// first match uses it.
public sealed class CairnPicture : Graphic
{
    private static readonly Color low = Color.Hex(0xFFB27A), high = Color.Hex(0x3A2F7A), sun = Color.Hex(0xFFEFC0);

    /// Radius, how far the top lies above the middle, and colours: far ones first.
    private static readonly (float X, float Radius, float Top, Color Light, Color Shade)[] hills =
    [
        (-620, 1300, -40, Color.Hex(0xB0648C), Color.Hex(0x8C4F86)),
        (760, 1500, -90, Color.Hex(0x8C4F86), Color.Hex(0x6A3F7C)),
        (-900, 1100, -230, Color.Hex(0x5F3B78), Color.Hex(0x4A2F68)),
        (120, 2600, -300, Color.Hex(0x4A3570), Color.Hex(0x2A2048)),
    ];

    /// Position and size of each stone, from the lowest up.
    private static readonly (float X, float Y, float Width, float Height)[] stones =
    [
        (-8, -330, 350, 112), (14, -234, 286, 96), (-12, -152, 226, 84), (10, -82, 168, 70), (-4, -24, 112, 56),
    ];

    /// The number of lit stones follows this bar. If null, all are lit.
    public Slider? Progress { get; set; }

    /// Adds the picture with the game's title over it.
    public static CairnPicture Add(Rect canvas)
    {
        var picture = canvas.AddRect("Picture").Object.Add<CairnPicture>();
        var title = picture.Rect.AddLabel("Title", "Cairnfall", 170, TextLook.Thick);
        (title.Color, title.Shade) = (Color.White, Color.Hex(0xFFE3B0));
        title.Rect.PinCenter(At.Center, 0, 270, 1400, 240);
        return picture;
    }

    protected override void Draw(Brush brush, Area area)
    {
        brush.Panel(area, 0, high, low);
        Disc(brush, new(0, -60), 330, sun.WithAlpha(0.35f), 160);
        Disc(brush, new(0, -60), 190, sun, 8);
        foreach (var (x, radius, top, light, shade) in hills)
            brush.Panel(Around(new(x, top - radius), new(radius)), radius, light, shade);
        for (var i = 0; i < stones.Length; i++)
            DrawStone(brush, i, Math.Clamp((Progress?.Value ?? 1) * stones.Length - i, 0, 1));
    }

    private static void DrawStone(Brush brush, int index, float glow)
    {
        var (x, y, width, height) = stones[index];
        var stone = Around(new(x, y), new Vector2(width, height) / 2);
        if (glow > 0)
            brush.Panel(stone.Grow(34), height * 0.7f, Palette.Golden.WithAlpha(0.4f * glow), 40);
        var look = new PanelLook(Color.Lerp(Color.Hex(0xA4A5B8), Color.Hex(0xFFE9A8), glow),
            Color.Lerp(Color.Hex(0x5C5B78), Color.Hex(0xF0A040), glow))
            { Radius = height * 0.46f, Outline = 7, InnerEdge = 4, Gloss = 0.22f };
        look.Draw(brush, stone, Color.White);
    }

    private static void Disc(Brush brush, Vector2 center, float radius, Color color, float softness)
        => brush.Panel(Around(center, new(radius)), radius, color, softness);

    private static Area Around(Vector2 center, Vector2 half) => new(center - half, center + half);
}
