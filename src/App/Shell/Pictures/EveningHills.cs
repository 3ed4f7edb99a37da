using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Shell.SkyShapes;

namespace Cairnfall.App.Shell;

/// <summary>The backdrop of the menu and of the loading picture: an evening sky with first stars over rows of wooded hills.</summary>
public sealed record EveningHills : IBackdrop
{
    private const int Stars = 70;
    private const float SeenBelowMiddle = 120;

    private static readonly Color zenith = Color.Hex(0x2B2566), high = Color.Hex(0x6B4A9C), low = Color.Hex(0xFFA874);
    private static readonly Color sun = Color.Hex(0xFFEFC0), cloud = Color.Hex(0xFFB0A0), dusk = new(0.72f, 0.64f, 0.82f);

    /// <summary>Each is the cap of a great disc; far ones first. Lengths are measured from the middle of the horizon.</summary>
    private static readonly (float X, float Radius, float Top, uint Light, uint Shade, float Fir)[] hills =
    [
        (-1500, 1500, 130, 0xC2708F, 0xA85F8C, 0), (1450, 1300, 170, 0xC2708F, 0xA85F8C, 0), (-420, 900, 60, 0xB0648C, 0x9A568A, 0),
        (820, 1700, 20, 0x8C4F86, 0x74447F, 26), (-1000, 1500, -30, 0x74447F, 0x5F3B78, 36),
        (1350, 1500, -130, 0x523672, 0x402C62, 54), (-420, 3400, -220, 0x43306A, 0x2A2048, 76),
    ];

    /// <summary>The middle and reach of each cloud, as DrawCloud takes them.</summary>
    private static readonly (float X, float Y, float Reach)[] clouds =
        [(-600, 270, 200), (-330, 190, -120), (470, 200, 170), (760, 320, -220), (-1150, 350, -200), (1300, 240, 180)];

    /// <summary>Darker by a third and without the sun, for screens with lists.</summary>
    public bool IsDimmed { get; init; }

    /// <summary>The height of the horizon above the middle of the rectangle.</summary>
    public float Horizon { get; init; } = -90;

    /// <summary>The sun's distance to the right of the middle.</summary>
    public float SunAt { get; init; } = 180;

    /// <summary>False for a picture that paints a foreground of its own.</summary>
    public bool HasNearestHill { get; init; } = true;

    /// <summary>Adds a picture with the hills behind it, whose lower part is drawn only until the picture's ground hides it.</summary>
    public static Picture AddBehindGround(Rect parent, string name, EveningHills hills)
    {
        var upper = parent.AddRect("Sky");
        upper.Fill(bottom: -SeenBelowMiddle).AnchorMin = At.Left;

        // The hills keep the whole parent's size, from which they take their horizon.
        var whole = upper.AddRect("Hills").Fill(bottom: 2 * SeenBelowMiddle);
        whole.AnchorMin = new Vector2(0, -1);
        whole.Object.Add(new FixedBackdrop(hills));

        var picture = parent.AddPicture(name, null);
        upper.Object.Add(new HiddenPart(picture, upper.Object.Add(new Clip { Enabled = false })));
        return picture;
    }

    public void Paint(Brush brush, Area area)
    {
        area = area.Grow(2);
        var horizon = area.Center + new Vector2(0, Horizon);
        var band = horizon.Y + 360;
        brush.Panel(area with { Min = new(area.Min.X, band - 2) }, 0, Tone(zenith), Tone(high));
        brush.Panel(new Area(new(area.Min.X, horizon.Y - 120), new(area.Max.X, band)), 0, Tone(high), Tone(low));
        brush.Panel(area with { Max = new(area.Max.X, horizon.Y - 118) }, 0, Tone(Color.Hex(0x74447F)));
        DrawStars(brush, area with { Min = new(area.Min.X, horizon.Y + 260) }, Stars, Tone(sun));
        brush.Panel(AreaAround(horizon + new Vector2(SunAt, 20), new(218)), 420, Tone(sun.WithAlpha(0.5f)), 202);
        if (!IsDimmed)
            brush.Panel(AreaAround(horizon + new Vector2(SunAt, 10), new(110)), 110, Tone(sun), 4);
        foreach (var (x, y, reach) in clouds)
            DrawCloud(brush, horizon + new Vector2(x, y), reach, Tone(cloud.WithAlpha(0.12f)), Tone(cloud.WithAlpha(0.9f - y / 700)));
        for (var i = 0; i < hills.Length - (HasNearestHill ? 0 : 1); i++)
            DrawHill(brush, area, horizon, i);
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
                brush.Icon(Fir, foot + new Vector2(0, size * 0.62f), size, color, color);
        }

        // The gradient spans the whole disc, of which only the cap is seen.
        var bottom = Color.Lerp(Color.Hex(light), Color.Hex(shade), 2 * radius / MathF.Max(400, horizon.Y + top - area.Min.Y));
        brush.Panel(AreaAround(middle, new(radius)), radius, color, Tone(bottom));
    }

    private Color Tone(Color color) => IsDimmed ? color * dusk : color;

    private sealed class HiddenPart(Picture cover, Clip clip) : Behaviour
    {
        protected override void OnUpdate() => clip.Enabled = cover.Texture is not null;
    }
}
