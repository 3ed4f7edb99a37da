/*
 * Sweeps a circle along a curved path. RingsAlong samples the path with Spline, gives each sample
 * a direction and a sideways vector, and adds a tip at both ends; Tube then joins neighbouring
 * rings with triangles through Corner. A path needs at least two points, and fewer throw.
 */
using System.Numerics;

namespace Cairnfall.Stage;

public sealed partial class Sculptor
{
    /// <summary>Rings between two points of a tube's path, at full roundness.</summary>
    private const int RingsPerStretch = 3;

    /// <summary>A smooth tube through the points, closed at both ends: horns, roots, branches. It begins in the foot colour.</summary>
    public Sculptor Tube(int sides, params ReadOnlySpan<(float X, float Y, float Z, float Radius)> path)
    {
        sides = Rounded(sides, Math.Min(sides, 4));
        // Two points make a straight line, so one step is enough. Three points at full roundness
        // give 7 rings and 2 tips.
        var rings = RingsAlong(path, path.Length > 2 ? Rounded(RingsPerStretch, 1) : 1);
        for (var i = 0; i + 1 < rings.Count; i++)
        {
            for (var side = 0; side < sides; side++)
            {
                if (rings[i + 1].Radius > 0)
                {
                    Point(i, side); Point(i + 1, side); Point(i + 1, side + 1);
                }
                if (rings[i].Radius > 0)
                {
                    Point(i, side); Point(i + 1, side + 1); Point(i, side + 1);
                }
            }
        }
        return this;

        void Point(int i, int side)
        {
            var ring = rings[i];
            var (sine, cosine) = MathF.SinCos(side * MathF.Tau / sides);
            // Across and this cross product span the ring's plane; swapping the factors would turn
            // the triangles inside out.
            var outward = ring.Across * cosine + Vector3.Cross(ring.Across, ring.Along) * sine;
            var normal = ring.Radius > 0 ? outward : i == 0 ? -ring.Along : ring.Along;
            // The shade follows the ring's number along the tube, not its height.
            Corner(ring.Middle + outward * ring.Radius, normal, i / (rings.Count - 1f));
        }
    }

    /// <summary>Each ring takes its sideways direction from the one before, so the tube never twists.</summary>
    private static List<TubeRing> RingsAlong(ReadOnlySpan<(float X, float Y, float Z, float Radius)> path, int steps)
    {
        const float cap = 0.6f, near = 0.01f;
        var rings = new List<TubeRing>();
        // An oblique start, because a direction parallel to the path would leave nothing to
        // normalize below.
        var across = Vector3.Normalize(new Vector3(0.83f, 0.21f, 0.52f));
        for (var i = 0; i <= (path.Length - 1) * steps; i++)
        {
            var at = i / (float)steps;
            var point = Spline(path, at);
            // The slope is measured a little to both sides; at the ends Spline runs slightly past
            // the path.
            var along = Vector3.Normalize((Spline(path, at + near) - Spline(path, at - near)).AsVector3());
            // Removing the part that lies along the path keeps the vector at right angles to it.
            across = Vector3.Normalize(across - along * Vector3.Dot(across, along));
            // Radius 0 is reserved for the tips, where Tube leaves out triangles, so other rings
            // stay just above it.
            rings.Add(new TubeRing(point.AsVector3(), along, across, MathF.Max(point.W, 1e-3f)));
        }
        var (first, last) = (rings[0], rings[^1]);
        // The tip lies 0.6 of the end radius beyond the path: 0.3 for a radius of 0.5.
        rings.Insert(0, first with { Middle = first.Middle - first.Along * first.Radius * cap, Radius = 0 });
        rings.Add(last with { Middle = last.Middle + last.Along * last.Radius * cap, Radius = 0 });
        return rings;
    }

    /// <summary>Catmull-Rom; whole numbers are the points of the path.</summary>
    private static Vector4 Spline(ReadOnlySpan<(float X, float Y, float Z, float Radius)> path, float at)
    {
        // The last point belongs to the stretch before it: with 4 points, 3 gives index 2 and t =
        // 1, which yields the end point exactly.
        var index = Math.Clamp((int)at, 0, path.Length - 2);
        var t = at - index;
        var (a, b, c, d) = (PointOf(path, index - 1), PointOf(path, index), PointOf(path, index + 1), PointOf(path, index + 2));
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    private static Vector4 PointOf(ReadOnlySpan<(float X, float Y, float Z, float Radius)> path, int index)
    {
        // Repeats the end points, since the curve needs a neighbour beyond each end.
        var (x, y, z, radius) = path[Math.Clamp(index, 0, path.Length - 1)];
        return new Vector4(x, y, z, radius);
    }

    /// <summary>
    /// Along and Across are unit vectors at right angles to each other.
    /// </summary>
    private readonly record struct TubeRing(Vector3 Middle, Vector3 Along, Vector3 Across, float Radius);
}
