using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A sky of one colour with slow rays from a bright middle, over hills in its shades: behind celebrations and heroes.</summary>
public sealed class RaysBackdrop : Graphic
{
    /// <summary>In canvas units from the middle: the top of the hill, and the lowest point at which the sky shows.</summary>
    private const float Horizon = -190, SkyEnds = Horizon - 4;

    private static readonly Color starlight = Color.Hex(0xFFF6D8, 0.8f);

    /// <summary>Light at the top and in the middle, full at the bottom.</summary>
    public Hue Hue { get; set; } = Palette.Violet;

    /// <summary>Where the rays start, in canvas units from the middle.</summary>
    public Vector2 Source { get; set; }

    /// <summary>The colour of rays and glow; its alpha is their strength.</summary>
    public Color RayColor { get; set; } = Color.White.WithAlpha(0.2f);

    /// <summary>A darker shade of a hue, so that a card or a figure of that hue stands out.</summary>
    public static Hue Behind(Hue hue) => hue with { Full = Color.Lerp(hue.Full, Palette.Ink, 0.36f) };

    protected override void Draw(Brush brush, Area area)
    {
        area = area.Grow(2);
        var sky = area with { Min = new(area.Min.X, area.Center.Y + SkyEnds) };
        brush.Panel(sky, 0, Color.Lerp(Hue.Full, Palette.Shade, 0.18f) * Color, Color.Lerp(Hue.Full, Hue.Light, 0.5f) * Color);
        SkyShapes.DrawStars(brush, sky with { Min = new(area.Min.X, area.Center.Y + 60) }, 54, starlight * Color);
        var source = area.Center + Source;
        Glow.Draw(brush, source, 640, Hue.Light.WithAlpha(0.75f) * Color);
        Rays.Draw(brush, source, 1150, RayColor * Color);
        Skyline.Draw(brush, area, new(source.X, area.Center.Y + Horizon), Hue, Color);
    }
}

/// <summary>Slowly turning rays that fade out towards the edge of their rectangle.</summary>
public sealed class Rays : Graphic
{
    private const int Count = 14;
    private const float DegreesPerSecond = 5;

    public static void Draw(Brush brush, Vector2 source, float length, Color color)
    {
        var clear = color.WithAlpha(0);
        var turn = (float)(Show.Clock.Unscaled * DegreesPerSecond % 360);
        for (var i = 0; i < Count; i++)
        {
            var middle = turn + i * 360f / Count;
            var half = i % 2 == 0 ? 7.5f : 4.5f;
            Vector2 left = Point(middle + half), right = Point(middle - half);
            brush.Triangle(source, right, left, color, clear, clear);
        }

        Vector2 Point(float degrees)
            => source + length * new Vector2(MathF.Cos(Angles.Radians(degrees)), MathF.Sin(Angles.Radians(degrees)));
    }

    protected override void Draw(Brush brush, Area area) => Draw(brush, area.Center, MathF.Min(area.Width, area.Height) / 2, Color);
}

/// <summary>A soft round light that fills its rectangle.</summary>
public sealed class Glow : Graphic
{
    public static void Draw(Brush brush, Vector2 middle, float radius, Color color)
        => brush.Panel(new Area(middle, middle).Grow(radius * 0.52f), radius, color, radius * 0.48f);

    protected override void Draw(Brush brush, Area area) => Draw(brush, area.Center, MathF.Min(area.Width, area.Height) * 0.6f, Color);
}
