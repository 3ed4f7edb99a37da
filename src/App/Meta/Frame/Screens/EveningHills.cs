using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.Meta.Screens;

/// The menu's backdrop: an evening sky with first stars over rows of wooded hills. It never moves.
public sealed record EveningHills : IBackdrop
{
    private const int Stars = 70;
    private const float SeenBelowMiddle = 120;

    private static readonly Color zenith = Color.Hex(0x2B2566), high = Color.Hex(0x6B4A9C), low = Color.Hex(0xFFA874);
    private static readonly Color sun = Color.Hex(0xFFEFC0), cloud = Color.Hex(0xFFB0A0), dusk = new(0.72f, 0.64f, 0.82f);

    private static readonly Icon fir = new(p => Join(
        Polygon(p, [0, -98, 30, -38, -30, -38]), Polygon(p, [0, -66, 44, 14, -44, 14]), Polygon(p, [0, -26, 58, 70, -58, 70]),
        Box(p, 0, 0.8f, 0.08f, 0.2f)));

    /// Each is the cap of a great disc; far ones first. Lengths are measured from the middle of the horizon.
    private static readonly (float X, float Radius, float Top, uint Light, uint Shade, float Fir)[] hills =
    [
        (-1500, 1500, 130, 0xC2708F, 0xA85F8C, 0), (1450, 1300, 170, 0xC2708F, 0xA85F8C, 0), (-420, 900, 60, 0xB0648C, 0x9A568A, 0),
        (820, 1700, 20, 0x8C4F86, 0x74447F, 26), (-1000, 1500, -30, 0x74447F, 0x5F3B78, 36),
        (1350, 1500, -130, 0x523672, 0x402C62, 54), (-420, 3400, -220, 0x43306A, 0x2A2048, 76),
    ];

    /// Middle and half width.
    private static readonly (float X, float Y, float Reach)[] clouds =
        [(-620, 250, 210), (-480, 216, 150), (330, 170, 190), (720, 330, 240), (880, 296, 130), (-1150, 360, 200), (1300, 240, 180)];

    /// Darker by a third and without the sun, for screens with lists.
    public bool IsDimmed { get; init; }

    /// The height of the horizon above the middle of the rectangle.
    public float Horizon { get; init; } = -90;

    /// The sun's distance to the right of the middle.
    public float SunAt { get; init; } = 180;

    /// Adds the hills behind a picture whose ground hides their lower part; that part is not drawn.
    public static void AddBehindGround(Rect parent, EveningHills hills)
    {
        var upper = parent.AddRect("Sky");
        upper.Object.Add<Clip>();
        upper.Fill(bottom: -SeenBelowMiddle).AnchorMin = At.Left;

        // The hills keep the whole parent's size, from which they take their horizon.
        var whole = upper.AddRect("Hills").Fill(bottom: 2 * SeenBelowMiddle);
        whole.AnchorMin = new Vector2(0, -1);
        whole.Object.Add(new FixedBackdrop(hills));
    }

    public void Paint(Brush brush, Area area)
    {
        area = area.Grow(2);
        var horizon = area.Center + new Vector2(0, Horizon);
        var band = horizon.Y + 360;
        brush.Panel(area with { Min = new(area.Min.X, band - 2) }, 0, Tone(zenith), Tone(high));
        brush.Panel(new Area(new(area.Min.X, horizon.Y - 120), new(area.Max.X, band)), 0, Tone(high), Tone(low));
        brush.Panel(area with { Max = new(area.Max.X, horizon.Y - 118) }, 0, Tone(Color.Hex(0x74447F)));
        DrawStars(brush, area with { Min = new(area.Min.X, horizon.Y + 260) });
        Glow.Draw(brush, horizon + new Vector2(SunAt, 20), 420, Tone(sun.WithAlpha(0.5f)));
        if (!IsDimmed)
            brush.Panel(Around(horizon + new Vector2(SunAt, 10), new(110)), 110, Tone(sun), 4);
        foreach (var (x, y, reach) in clouds)
            brush.Panel(Around(horizon + new Vector2(x, y), new(reach, 15)), 15, Tone(cloud.WithAlpha(0.5f - y / 1100)), 5);
        for (var i = 0; i < hills.Length; i++)
            DrawHill(brush, area, horizon, i);
    }

    private static Area Around(Vector2 middle, Vector2 half) => new(middle - half, middle + half);

    /// From 0 to 1, always the same for a number.
    private static float Scatter(int number) => MathF.Abs(MathF.Sin(number * 12.9898f) * 43758.547f) % 1;

    private void DrawStars(Brush brush, Area sky)
    {
        for (var i = 0; i < Stars; i++)
        {
            var place = new Vector2(Scatter(3 * i + 1), MathF.Sqrt(Scatter(3 * i + 2)));
            var color = Tone(sun.WithAlpha(0.15f + 0.75f * place.Y * Scatter(3 * i)));
            if (i % 9 == 0)
                brush.Icon(Icons.Spark, sky.At(place), 12, color, color);
            else
                brush.Panel(Around(sky.At(place), new(2.6f)), 3, color);
        }
    }

    private void DrawHill(Brush brush, Area area, Vector2 horizon, int index)
    {
        var (x, radius, top, light, shade, firSize) = hills[index];
        var middle = horizon + new Vector2(x, top - radius);
        var color = Tone(Color.Hex(light));
        for (var i = 0; firSize > 0 && i < 26; i++)
        {
            // Firs stand in groves: noise leaves gaps between them.
            var aside = (i - 13 + Scatter(index * 50 + i)) * firSize * 1.25f;
            var size = firSize * (0.65f + 0.6f * Scatter(index * 70 + i));
            var foot = middle + new Vector2(aside, MathF.Sqrt(radius * radius - aside * aside));
            if (Noise.At(index * 3.7f, i * 0.23f) > 0.5f)
                brush.Icon(fir, foot + new Vector2(0, size * 0.62f), size, color, color);
        }

        // The gradient spans the whole disc, of which only the cap is seen.
        var bottom = Color.Lerp(Color.Hex(light), Color.Hex(shade), 2 * radius / MathF.Max(400, horizon.Y + top - area.Min.Y));
        brush.Panel(Around(middle, new(radius)), radius, color, Tone(bottom));
    }

    private Color Tone(Color color) => IsDimmed ? color * dusk : color;
}
