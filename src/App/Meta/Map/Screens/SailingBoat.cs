using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A boat that rocks on the map's sea.</summary>
internal static class SailingBoat
{
    private static readonly Icon hull = new(p => Join(Polygon(p, [-88, 46, 92, 40, 58, 84, -62, 84]), Box(p, 0, -0.2f, 0.035f, 0.74f)));
    private static readonly Icon mainsail = new(p => MathF.Max(Disc(p, 0.62f, 0.26f, 1.34f), Box(p, -0.45f, -0.26f, 0.36f, 0.56f)));
    private static readonly Icon jib = new(p => Join(Polygon(p, [12, -58, 74, 28, 12, 28]), Polygon(p, [6, -94, 42, -84, 6, -72])));

    /// <summary>`swell` runs from -1 to 1.</summary>
    public static void Draw(Brush brush, Vector2 place, float size, float swell, float alpha)
    {
        var foam = Color.White.WithAlpha(0.55f * alpha);
        brush.Panel(new Area(place + size * new Vector2(-1, -0.92f), place + size * new Vector2(1, -0.74f)), size, foam, 3);
        brush.Move(place + new Vector2(0, 3 * swell), 3 * swell, Vector2.One);
        DrawPart(brush, mainsail, size, Color.Hex(0xFFFBEE, alpha), Color.Hex(0xE8D4B0, alpha));
        DrawPart(brush, jib, size, Color.Hex(0xFF9A84, alpha), Color.Hex(0xE04F4C, alpha));
        DrawPart(brush, hull, size, Color.Hex(0xD09458, alpha), Color.Hex(0x8E582E, alpha));
        brush.Move(Vector2.Zero, 0, Vector2.One);
    }

    private static void DrawPart(Brush brush, Icon part, float size, Color top, Color bottom)
    {
        brush.IconOutline(part, Vector2.Zero, size, Palette.Ink.WithAlpha(top.A), size / 26);
        brush.Icon(part, Vector2.Zero, size, top, bottom);
    }
}
