using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Shell.SkyShapes;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Everything behind the islands. It blends from world to world as the strip moves; two layers follow more slowly.</summary>
internal sealed class MapSky : Graphic
{
    /// <summary>Above the middle of the window.</summary>
    private const float Horizon = 130;
    private const float FarSpeed = 0.3f, NearSpeed = 0.6f;

    private static readonly Color sunlight = Color.Hex(0xF4F0A8);

    private static readonly Icon gull = new(p
        => MathF.Max(MathF.Abs(Disc(Mirror(p), 0.46f, 0.34f, 0.5f)) - 0.075f, p.Y - 0.2f + MathF.Abs(p.X) * 0.25f));

    private static readonly Icon peak = new(p => Polygon(p, [0, -96, 33, -30, 46, -36, 98, 96, -98, 96, -56, 6, -33, -30]));
    private static readonly Icon flank = new(p => Polygon(p, [0, -96, 4, -20, -14, 24, 6, 96, -98, 96, -56, 6, -33, -30]));
    private static readonly Icon snow = new(p => Polygon(p, [0, -92, 80, 66, 42, 40, 14, 96, -18, 42, -46, 80, -60, 50, -82, 70]));

    /// <summary>They fill the open water before the first island.</summary>
    private static readonly (float X, float Y, float Size)[] boats = [(-740, 96, 40), (-560, -70, 92), (-1080, -190, 76)];

    /// <summary>The look behind each island, then that behind the trophy road.</summary>
    public IReadOnlyList<SkyLook> Places { get; set; } = [];

    /// <summary>The distance between two islands.</summary>
    public required float Spacing { get; init; }

    /// <summary>How far the strip has moved from its first island.</summary>
    public float Travelled { get; set; }

    private static float Time => (float)(Show.Clock.Unscaled % 3600);

    protected override void Draw(Brush brush, Area area)
    {
        if (Places.Count == 0)
            return;
        area = area.Grow(2);
        var at = float.Clamp(Travelled / Spacing, 0, Places.Count - 1);
        var (from, to) = (Places[(int)at], Places[(int)MathF.Ceiling(at)]);
        var share = from == to ? 0 : Eases.InOutSine(at % 1);

        var (distance, ground) = (Mix(from.Distance, to.Distance, share), Mix(from.Ground, to.Ground, share));
        Fill(brush, area with { Min = new(area.Min.X, Horizon - 2) }, Mix(from.Sky, to.Sky, share));
        DrawDistance(brush, area, from, 1 - share, distance);
        DrawDistance(brush, area, to, share, distance);
        Fill(brush, area with { Max = new(area.Max.X, Horizon) }, ground);
        DrawNear(brush, area, from, 1 - share, ground);
        DrawNear(brush, area, to, share, ground);
    }

    /// <summary>What stands on the horizon. It sinks behind the ground as its world's weight falls.</summary>
    private void DrawDistance(Brush brush, Area area, SkyLook look, float weight, Hue hue)
    {
        if (weight <= 0)
            return;
        DrawHeaven(brush, area, look, weight);
        var step = look.Kind switch { Surroundings.Sea => 430, Surroundings.Mist => 120, _ => 270 };
        var (first, last) = Visible(area, FarSpeed, step);
        for (var i = first; i <= last; i++)
        {
            var size = 0.5f + Scatter(i, 1);
            var place = new Vector2((i + Scatter(i, 2) * 0.7f) * step - Travelled * FarSpeed, Horizon - (1 - weight) * 240);
            var top = Color.Lerp(hue.Light, hue.Full, Scatter(i, 3) * 0.5f);
            if (look.Kind == Surroundings.Clouds)
                DrawPeak(brush, place, 165 * size, top, hue.Full, look.Billows);
            else
                DrawDome(brush, place, size * (look.Kind == Surroundings.Sea ? new Vector2(170, 48) : new Vector2(92, 105)), top, hue.Full);
        }
    }

    /// <summary>Stars at night, otherwise slow clouds.</summary>
    private void DrawHeaven(Brush brush, Area area, SkyLook look, float weight)
    {
        var step = look.HasStars ? 36 : 470;
        var (first, last) = Visible(area, FarSpeed, step);
        for (var i = first; i <= last; i++)
        {
            var place = new Vector2(i * step - Travelled * FarSpeed, float.Lerp(Horizon + 110, area.Max.Y - 110, Scatter(i, 4)));
            if (look.HasStars)
            {
                var light = Color.Hex(0xFFEFC0, weight * (0.55f + 0.4f * MathF.Sin(Time * 1.5f + i * i)));
                brush.Icon(Icons.Spark, place + new Vector2(0, 90 * Scatter(i, 6)), 4 + 11 * MathF.Pow(Scatter(i, 5), 3), light, light);
                continue;
            }
            place.X += 30 * MathF.Sin(Time * 0.12f + i);
            var white = Color.White.WithAlpha(weight * (look.Kind == Surroundings.Sea ? 0.9f : 0.34f));
            DrawCloud(brush, place, (110 + 80 * Scatter(i, 5)) * (i % 2 == 0 ? 1 : -1), white, white.WithAlpha(white.A * 0.3f));
        }
    }

    /// <summary>Rows of waves, tree crowns or cloud tops, larger towards the foot of the window; then the air.</summary>
    private void DrawNear(Brush brush, Area area, SkyLook look, float weight, Hue ground)
    {
        if (weight <= 0)
            return;
        for (var row = 0; Horizon - Depth(row) > area.Min.Y - 60; row++)
        {
            var size = 0.5f + row * 0.2f;
            var step = size * (look.Kind == Surroundings.Sea ? 330 : 105);
            var (first, last) = Visible(area, NearSpeed, step);
            for (var i = first; i <= last; i++)
            {
                var (chance, seed) = (Scatter(i, row + 7), i * 31 + row);
                var place = new Vector2((i + chance * 0.3f) * step - Travelled * NearSpeed, Horizon - Depth(row));
                var color = Scatter(seed, 20) < 0.72f ? look.Billows : look.OtherBillows;
                if (look.Kind == Surroundings.Sea)
                {
                    DrawWave(brush, place - new Vector2(0, 12 + 60 * size * Scatter(i, row)), size, color.WithAlpha(weight), seed);
                    continue;
                }

                // Neighbours rise and fall together, which makes banks of them. Each ends in the colour of the ground.
                var radius = size * (62 + 36 * chance);
                place.Y += size * (24 + 26 * MathF.Sin(i * 0.8f + row * 2.2f));
                var top = Color.Lerp(GroundAt(place.Y), color, 0.62f).WithAlpha(weight);
                var (middle, foot) = (place - new Vector2(0, radius * 0.7f), GroundAt(place.Y - 1.7f * radius).WithAlpha(weight));
                if (look.Kind == Surroundings.Mist)
                    DrawCrown(brush, middle, radius, top, foot, seed);
                else
                    brush.Panel(AreaAround(middle, new(radius)), radius, top, foot);
            }
        }
        if (look.Kind == Surroundings.Sea)
            DrawBoats(brush, weight);
        DrawAir(brush, area, look, weight);

        Color GroundAt(float y) => Color.Lerp(ground.Light, ground.Full, float.Clamp((Horizon - y) / (Horizon - area.Min.Y), 0, 1));
    }

    /// <summary>A tree from above the mist: three lobes of leaves, lit from the upper left, on a body that fades into the ground.</summary>
    private static void DrawCrown(Brush brush, Vector2 middle, float radius, Color top, Color foot, int seed)
    {
        var lit = Color.Lerp(top, sunlight.WithAlpha(top.A), 0.26f);
        brush.Panel(AreaAround(middle, new(radius * 0.8f)), radius, top, foot);
        for (var lobe = 0; lobe < 3; lobe++)
        {
            var (sine, cosine) = MathF.SinCos((lobe - 1) * 0.95f + 0.4f * (Scatter(seed, lobe) - 0.5f));
            var (place, size) = (middle + new Vector2(sine, cosine) * radius * 0.6f, radius * (0.34f + 0.12f * Scatter(seed, lobe + 3)));
            brush.Panel(AreaAround(place, new(size)), size, Color.Lerp(lit, top, lobe * 0.3f), Color.Lerp(top, foot, 0.3f));
        }
    }

    private static void DrawWave(Brush brush, Vector2 place, float size, Color color, int seed)
    {
        var swell = MathF.Sin(Time * 0.9f + seed);
        var light = color.WithAlpha(color.A * (0.4f + 0.2f * swell));
        brush.Panel(AreaAround(place + new Vector2(10 * swell, 0), size * new Vector2(36 + 8 * swell, 4)), 8, light);
        brush.Panel(AreaAround(place + size * new Vector2(34 - 6 * swell, -15), size * new Vector2(16, 3.5f)), 8, light);
    }

    private void DrawBoats(Brush brush, float weight)
    {
        foreach (var (x, y, size) in boats)
            SailingBoat.Draw(brush, new(x - Travelled * NearSpeed, y), size, MathF.Sin(Time * 1.1f + x), weight);
    }

    /// <summary>Gulls over the sea, falling leaves in the mist, golden motes over the clouds.</summary>
    private void DrawAir(Brush brush, Area area, SkyLook look, float weight)
    {
        var isSea = look.Kind == Surroundings.Sea;
        for (var i = 0; i < (isSea ? 5 : 18); i++)
        {
            var drift = Time * (isSea ? 40 + 6 * i : -14) - Travelled * NearSpeed;
            var x = area.Min.X - 40 + Wrap(Scatter(i, 30) * area.Width + drift, area.Width + 80);
            var swing = MathF.Sin(Time * 1.4f + i * 2);
            var y = area.Max.Y - Wrap(Scatter(i, 31) * area.Height + Time * (look.Kind == Surroundings.Mist ? 55 : -16), area.Height);
            var (icon, color) = isSea ? (gull, Color.White)
                : look.Kind == Surroundings.Mist ? (Icons.Leaf, Color.Hex(i % 2 == 0 ? 0xE87A34u : 0xF4B640u))
                : (Icons.Spark, look.Billows);
            if (isSea)
                brush.Move(new(x, Horizon + 60 + 190 * Scatter(i, 31) + 8 * swing), 0, new(1, 0.8f + 0.35f * MathF.Sin(Time * 5 + i)));
            else
                brush.Move(new(x + 26 * swing, y), i * 50 + 40 * swing, Vector2.One);
            brush.Icon(icon, Vector2.Zero, (isSea ? 22 : 10) + i % 4 * 3, color.WithAlpha(weight), color.WithAlpha(weight));
        }
        brush.Move(Vector2.Zero, 0, Vector2.One);
    }

    /// <summary>The numbers of the first and the last thing of a layer that reach into the area.</summary>
    private (int First, int Last) Visible(Area area, float speed, float step)
        => ((int)MathF.Floor((area.Min.X + Travelled * speed - 260) / step) - 1, (int)((area.Max.X + Travelled * speed + 260) / step));

    private static void DrawDome(Brush brush, Vector2 middle, Vector2 half, Color top, Color foot)
    {
        brush.Move(middle, 0, new Vector2(half.X / half.Y, 1));
        brush.Panel(AreaAround(Vector2.Zero, new(half.Y)), half.Y, top, Color.Lerp(top, foot, 2));
        brush.Move(Vector2.Zero, 0, Vector2.One);
    }

    /// <summary>A mountain with a lit flank and a cap of snow.</summary>
    private static void DrawPeak(Brush brush, Vector2 foot, float height, Color top, Color haze, Color light)
    {
        brush.Move(foot + new Vector2(0, height * 0.48f), 0, new(1, 0.52f));
        brush.Icon(peak, Vector2.Zero, height * 1.15f, top, haze);
        brush.Icon(flank, Vector2.Zero, height * 1.15f, Color.Lerp(top, light, 0.3f), haze);
        brush.Move(foot + new Vector2(0, height * 0.88f), 0, new(1, 0.52f));
        brush.Icon(snow, Vector2.Zero, height * 0.38f, light, Color.Lerp(top, light, 0.6f));
        brush.Move(Vector2.Zero, 0, Vector2.One);
    }

    private static float Depth(int row) => row * (62 + row * 12);
    private static void Fill(Brush brush, Area area, Hue hue) => brush.Panel(area, 0, hue.Light, hue.Full);
    private static Hue Mix(Hue from, Hue to, float share)
        => new(Color.Lerp(from.Light, to.Light, share), Color.Lerp(from.Full, to.Full, share));
    private static float Wrap(float value, float length) => value - length * MathF.Floor(value / length);
}
