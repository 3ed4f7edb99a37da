using System.Numerics;

namespace Cairnfall.App.Presentation;

/// <summary>Contours for Sculptor.Cushion, clockwise from the top.</summary>
internal static class Contours
{
    /// <summary>A polygon whose rounding begins `Reach` units before a corner; beyond half a side it makes a smooth curve.</summary>
    public static Vector2[] Of(params (float X, float Y, float Reach)[] corners) => [.. corners.SelectMany((corner, i) =>
    {
        var here = new Vector2(corner.X, corner.Y);
        var from = Towards(here, corners[(i + corners.Length - 1) % corners.Length], corner.Reach);
        var to = Towards(here, corners[(i + 1) % corners.Length], corner.Reach);
        return new[] { 0, .25f, .5f, .75f, 1 }.Select(t => Vector2.Lerp(Vector2.Lerp(from, here, t), Vector2.Lerp(here, to, t), t));
    })];

    public static Vector2[] Flame => Of((.08f, 1.25f, .1f), (.36f, .54f, .12f), (.76f, .78f, .08f), (1, -.3f, 1),
        (.5f, -.95f, 1), (-.5f, -.95f, 1), (-1, -.3f, 1), (-.72f, .62f, .08f), (-.36f, .5f, .12f));

    public static Vector2[] Bolt => Of(
        (.38f, 1.1f, .08f), (.17f, .22f, .03f), (.66f, .22f, .08f), (-.38f, -1.1f, .08f), (-.17f, -.22f, .03f), (-.66f, -.22f, .08f));

    /// <summary>A symmetrical contour. `right` is its right half, from the top to the bottom.</summary>
    public static Vector2[] Mirrored(params (float X, float Y, float Reach)[] right)
        => Of([.. right, .. Enumerable.Reverse(right).Where(corner => corner.X != 0).Select(corner => corner with { X = -corner.X })]);

    /// <summary>Tips at radius 1; every second one is shorter by `uneven`.</summary>
    public static Vector2[] Star(int tips, float inner, float reach, float uneven = 0) => Of([.. Enumerable.Range(0, 2 * tips).Select(i =>
    {
        var (sine, cosine) = MathF.SinCos(i * MathF.PI / tips);
        var radius = i % 2 == 1 ? inner : i % 4 == 2 ? 1 - uneven : 1;
        return (sine * radius, cosine * radius, reach);
    })]);

    private static Vector2 Towards(Vector2 here, (float X, float Y, float) corner, float reach)
    {
        var other = new Vector2(corner.X, corner.Y);
        return Vector2.Lerp(here, other, MathF.Min(.46f, reach / Vector2.Distance(here, other)));
    }
}
