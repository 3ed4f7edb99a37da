using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The parts of flat models that lie in the ground. A part covers those of lower layers; sculpt the upper ones first, so that
/// hidden pixels are not shaded.
/// </summary>
internal static class Inlay
{
    /// <summary>In units: enough for the depth buffer at the match camera's distance.</summary>
    private const float LayerHeight = 0.005f;

    public static Model Of(string name, Action<Sculptor> sculpt)
        => new(name, sculpt) { IsInlay = true, HasOutline = false, CastsShadow = false };

    /// <summary>Degrees from +z towards +x.</summary>
    public static Vector2 Polar(float radius, float degrees)
    {
        var (sine, cosine) = MathF.SinCos(Angles.Radians(degrees));
        return new Vector2(sine, cosine) * radius;
    }

    /// <summary>A rectangle about the place, with its sides along x and z and its corners cut off.</summary>
    public static Vector2[] Rectangle(float halfWidth, float halfDepth)
    {
        var (x, z, cut) = (halfWidth, halfDepth, MathF.Min(halfWidth, halfDepth) * .14f);
        return
        [
            new(-x, cut - z), new(-x, z - cut), new(cut - x, z), new(x - cut, z),
            new(x, z - cut), new(x, cut - z), new(x - cut, -z), new(cut - x, -z),
        ];
    }

    /// <summary>A polygon in x and z whose first corner sees all others. It has the foot colour at its near end.</summary>
    public static Sculptor Lay(this Sculptor s, int layer, params ReadOnlySpan<Vector2> corners)
    {
        var (near, far) = (float.MaxValue, float.MinValue);
        foreach (var corner in corners)
            (near, far) = (MathF.Min(near, corner.Y), MathF.Max(far, corner.Y));
        for (var i = 1; i + 1 < corners.Length; i++)
        {
            var (a, b, c) = (Lifted(corners[0]), Lifted(corners[i]), Lifted(corners[i + 1]));
            if (Vector3.Cross(b - a, c - a).Y < 0)
                (b, c) = (c, b);
            s.Triangle(a, b, c, Share(a), Share(b), Share(c));
        }
        return s;

        Vector3 Lifted(Vector2 corner) => new(corner.X, (layer + 1) * LayerHeight, corner.Y);
        float Share(Vector3 corner) => (corner.Z - near) / (far - near);
    }

    /// <summary>A regular polygon, or with `wear` an uneven one that differs by the seed.</summary>
    public static Sculptor Disc(this Sculptor s, int layer, float radius, int sides, float wear = 0, int seed = 0) => s.Lay(layer,
        [.. Strew.Ring(sides, 1).Select(at => new Vector2(at.X, at.Z) * radius * (1 - wear * Strew.Luck(at.Index + seed * 31)))]);

    /// <summary>A leaf that points from the place along +z.</summary>
    public static Sculptor Leaf(this Sculptor s, int layer, float length, float width) => s.Lay(layer,
        default, new(-width / 2, length * .4f), new(0, length), new(width / 2, length * .4f));

    /// <summary>A line through the points that thins out towards the last: a crack, a root.</summary>
    public static Sculptor Streak(this Sculptor s, int layer, float width, params ReadOnlySpan<Vector2> path)
    {
        for (var i = 0; i + 1 < path.Length; i++)
        {
            var (from, to) = (Aside(path, i) * width, Aside(path, i + 1) * width);
            s.Lay(layer, path[i] - from, path[i] + from, path[i + 1] + to, path[i + 1] - to);
        }
        return s;
    }

    private static Vector2 Aside(ReadOnlySpan<Vector2> path, int i)
    {
        var along = Vector2.Normalize(path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]);
        return new Vector2(along.Y, -along.X) * (1 - i / (path.Length - 1f)) / 2;
    }
}
