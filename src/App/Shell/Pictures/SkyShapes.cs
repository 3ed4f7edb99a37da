using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.Stage.Shapes;

namespace Cairnfall.App.Shell;

/// <summary>What the painted backdrops share: firs, clouds, stars, and the numbers that scatter them.</summary>
internal static class SkyShapes
{
    /// <summary>A cloud's height as a share of its width.</summary>
    private const float CloudFlatness = 0.36f;

    public static readonly Icon Fir = new(p => Join(
        Polygon(p, [0, -98, 30, -38, -30, -38]), Polygon(p, [0, -66, 44, 14, -44, 14]), Polygon(p, [0, -26, 58, 70, -58, 70]),
        Box(p, 0, 0.8f, 0.08f, 0.2f)));

    private static readonly Icon cloud = new(p => Billows(p with { Y = p.Y * CloudFlatness }) / MathF.Sqrt(CloudFlatness));

    /// <summary>A pseudo-random value from 0 to 1, always the same for a number and its purpose.</summary>
    public static float Scatter(int number, int purpose = 0)
        => MathF.Abs(MathF.Sin(number * 12.9898f + purpose * 78.233f) * 43758.547f) % 1;

    public static Area AreaAround(Vector2 middle, Vector2 half) => new(middle - half, middle + half);

    /// <summary>`reach` is half the cloud's width; a negative one mirrors it.</summary>
    public static void DrawCloud(Brush brush, Vector2 middle, float reach, Color top, Color bottom)
    {
        brush.Move(middle, 0, new(MathF.Sign(reach), CloudFlatness));
        brush.Icon(cloud, Vector2.Zero, MathF.Abs(reach), top, bottom);
        brush.Move(Vector2.Zero, 0, Vector2.One);
    }

    /// <summary>The stars are denser and brighter towards the top.</summary>
    public static void DrawStars(Brush brush, Area sky, int count, Color light)
    {
        for (var i = 0; i < count; i++)
        {
            var place = new Vector2(Scatter(3 * i + 1), MathF.Sqrt(Scatter(3 * i + 2)));
            var color = light.WithAlpha(light.A * (0.15f + 0.75f * place.Y * Scatter(3 * i)));
            if (i % 9 == 0)
                brush.Icon(Icons.Spark, sky.At(place), 12, color, color);
            else
                brush.Panel(AreaAround(sky.At(place), new(2.6f)), 3, color);
        }
    }

    private static float Billows(Vector2 p) => MathF.Max(p.Y - 0.26f, Join(
        Box(p, 0, 0.19f, 0.97f, 0.07f, 0.07f), Disc(p, -0.55f, 0.15f, 0.19f), Disc(p, -0.18f, 0.02f, 0.31f),
        Disc(p, 0.2f, 0.09f, 0.24f), Disc(p, 0.52f, 0.18f, 0.16f)));
}
