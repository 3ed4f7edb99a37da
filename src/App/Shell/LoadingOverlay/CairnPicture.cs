using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Shell.SkyShapes;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.Shell;

/// <summary>
/// The loading picture: evening hills, and a cairn that lights up stone by stone during the boot. Every screen shown before the
/// first match uses it.
/// </summary>
public sealed class CairnPicture : Graphic
{
    private static readonly Icon stone = new(p
        => Polygon(p, [-86, 8, -66, -20, -14, -30, 52, -25, 86, -2, 72, 24, 10, 31, -58, 27]) - 0.07f);
    private static readonly Icon facet = new(p => Polygon(p, [-78, 0, -62, -18, -14, -27, 48, -22, 66, -10, 16, -4, -34, -7]) - 0.04f);

    /// <summary>Middle, half width and lean in degrees of each stone, from the lowest up.</summary>
    private static readonly (float X, float Y, float Reach, float Lean)[] stones =
        [(-6, -288, 205, 0), (14, -176, 162, 4), (-12, -88, 124, -5), (9, -20, 90, 5), (-2, 32, 58, -7)];

    private static readonly IBackdrop hilltop = new Hilltop();

    /// <summary>The number of lit stones follows this bar. If null, all are lit.</summary>
    public Slider? Progress { get; set; }

    /// <summary>Adds the picture with the game's title over it.</summary>
    public static CairnPicture Add(Rect canvas)
    {
        var picture = canvas.AddRect("Picture").Object.Add<CairnPicture>();
        var title = picture.Rect.AddLabel("Title", "Cairnfall", 170, TextLook.Thick);
        (title.Color, title.Shade) = (Color.White, Color.Hex(0xFFE3B0));
        title.Rect.PinCenter(At.Center, 0, 290, 1400, 240);
        return picture;
    }

    protected override void Draw(Brush brush, Area area)
    {
        brush.Backdrop(hilltop, area, Rect.RootCanvas?.ScaleFactor ?? 1);
        for (var i = 0; i < stones.Length; i++)
            DrawStone(brush, i, Math.Clamp((Progress?.Value ?? 1) * stones.Length - i, 0, 1));
    }

    /// <summary>A lit stone turns warm and shows its rune; the uppermost turns to gold.</summary>
    private static void DrawStone(Brush brush, int index, float glow)
    {
        var (x, y, reach, lean) = stones[index];
        var isCrown = index == stones.Length - 1;
        var top = Color.Lerp(Color.Hex(0x8A80B0), Color.Hex(isCrown ? 0xFFF0A0u : 0xF4D8CCu), glow);
        var foot = Color.Lerp(Color.Hex(0x3C3466), Color.Hex(isCrown ? 0xF08A20u : 0x6A5490u), glow);
        brush.Move(new(x, y), lean, new(index % 2 == 0 ? 1 : -1, isCrown ? 1.4f : 1));
        brush.IconOutline(stone, Vector2.Zero, reach, Palette.Ink, 6);
        brush.Icon(stone, Vector2.Zero, reach, top, foot);
        brush.Icon(facet, Vector2.Zero, reach, top, top);
        brush.Move(Vector2.Zero, 0, Vector2.One);
        if (isCrown)
            return;
        var (rune, size) = (new Vector2(x, y - reach * 0.11f), reach * 0.17f);
        brush.Panel(AreaAround(rune, new(size * 0.8f)), size, Palette.Golden.WithAlpha(0.7f * glow), size);
        brush.Icon(Icons.Spark, rune, size, Color.Lerp(foot, Color.White, glow), Color.Lerp(foot, Palette.Golden, glow));
    }

    /// <summary>The evening hills with the sun behind the cairn, and the mound that it stands on between tall firs.</summary>
    private sealed record Hilltop : IBackdrop
    {
        private const float Radius = 2600, Top = -310;

        private static readonly EveningHills hills = new() { Horizon = 10, SunAt = 0, HasNearestHill = false };
        private static readonly Color grass = Color.Hex(0x3A2A62), fir = Color.Hex(0x241C44);

        private static readonly (float X, float Size)[] firs =
            [(-1230, 300), (-1050, 250), (-880, 330), (-690, 190), (-560, 110), (610, 130), (760, 230), (930, 350), (1180, 270)];

        public void Paint(Brush brush, Area area)
        {
            hills.Paint(brush, area);
            brush.Panel(AreaAround(new(0, Top - Radius), new(Radius)), Radius, grass);
            brush.Panel(AreaAround(new(0, Top - 56), new(190, 20)), 20, fir.WithAlpha(0.7f), 30);
            foreach (var (x, size) in firs)
                brush.Icon(Fir, new(x, Top - 50 - x * x / (2 * Radius) + size * 0.7f), size, grass, fir);
        }
    }
}
