using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Shell.SkyShapes;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The land of a RaysBackdrop, in shades of its hue: a far ridge with firs and lit cairns, and a hilltop to stand on.</summary>
internal static class Skyline
{
    /// <summary>In canvas units: the width of one piece of a ridge, and that of its soft upper edge.</summary>
    private const float Piece = 48, Feather = 2.5f;

    private static readonly Color ember = Color.Hex(0xFFD878);

    /// <summary>Distance from the middle of the window, and size.</summary>
    private static readonly (float X, float Size)[] cairns = [(-640, 1), (560, 0.7f), (1210, 0.9f), (-1300, 0.8f)];

    private static readonly (float X, float Size)[] nearFirs =
        [(-925, 200), (-800, 120), (-1090, 250), (-1250, 170), (935, 220), (815, 110), (1100, 160), (1290, 240)];

    /// <summary>`top` is the highest point of the hilltop.</summary>
    public static void Draw(Brush brush, Area area, Vector2 top, Hue hue, Color tint)
    {
        var far = Color.Lerp(hue.Full, Palette.Shade, 0.2f) * tint;
        var near = Color.Lerp(hue.Full, Palette.Shade, 0.5f) * tint;
        var foot = Color.Lerp(hue.Full, Palette.Shade, 0.72f) * tint;
        var lit = Color.Lerp(near, hue.Light * tint, 0.4f);
        DrawFarThings(brush, area, top, far, tint);
        for (var x = area.Min.X; x < area.Max.X; x += Piece)
        {
            var (left, right) = (Hilltop(x, top), Hilltop(x + Piece, top));
            DrawPiece(brush, Ridge(x, top), Ridge(x + Piece, top), MathF.Min(left.Y, right.Y), far, far, Color.Lerp(far, near, 0.4f));
            DrawPiece(brush, left, right, area.Min.Y, LightAt(x), LightAt(x + Piece), foot);
        }
        foreach (var (x, size) in nearFirs)
            brush.Icon(Fir, Hilltop(area.Center.X + x, top) + new Vector2(0, size * 0.6f), size, near, foot);

        Color LightAt(float x) => Color.Lerp(lit, near, MathF.Min(1, MathF.Abs(x - top.X) / 760));
    }

    private static void DrawFarThings(Brush brush, Area area, Vector2 top, Color color, Color tint)
    {
        for (var i = -34; i <= 34; i++)
        {
            // Firs stand in groves: noise leaves gaps between them.
            var size = 24 + 22 * Scatter(i + 90);
            if (Noise.At(5.1f, 9 + i * 0.21f) > 0.52f)
                brush.Icon(Fir, Ridge(area.Center.X + (i + Scatter(i)) * 40, top) + new Vector2(0, size * 0.6f), size, color, color);
        }
        foreach (var (x, size) in cairns)
            DrawCairn(brush, Ridge(area.Center.X + x, top), size, color, ember * tint);
    }

    private static void DrawCairn(Brush brush, Vector2 foot, float size, Color stone, Color light)
    {
        for (var i = 0; i < 4; i++)
            brush.Panel(AreaAround(foot + size * new Vector2(i % 2 * 5 - 2, 8 + i * 26), size * new Vector2(50 - i * 10, 15)), 15, stone);
        var crown = foot + size * new Vector2(0, 110);
        Glow.Draw(brush, crown, 60 * size, light.WithAlpha(0.4f * light.A));
        brush.Panel(AreaAround(crown, size * new Vector2(13, 10)), 10, light);
    }

    private static Vector2 Ridge(float x, Vector2 top) => new(x, top.Y + 52 - 30 * MathF.Cos(x / 230) + 14 * MathF.Sin(x / 131 + 1));

    private static Vector2 Hilltop(float x, Vector2 top) => new(x, top.Y - 70 * (1 - MathF.Exp(-MathF.Pow((x - top.X) / 800, 2))));

    /// <summary>Triangles have hard edges, so a thin strip fades the upper one out.</summary>
    private static void DrawPiece(Brush brush, Vector2 left, Vector2 right, float bottom, Color atLeft, Color atRight, Color below)
    {
        var up = new Vector2(0, Feather);
        brush.Triangle(left, right, right + up, atLeft, atRight, atRight.WithAlpha(0));
        brush.Triangle(left, right + up, left + up, atLeft, atRight.WithAlpha(0), atLeft.WithAlpha(0));
        brush.Triangle(left with { Y = bottom }, right with { Y = bottom }, right, below, below, atRight);
        brush.Triangle(left with { Y = bottom }, right, left, below, atRight, atLeft);
    }
}
