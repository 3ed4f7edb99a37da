/*
 * Adds boxes, turned solids and single triangles as loose corners, which Finish later welds into
 * an indexed mesh. Except for the box and the triangle, the solids are outlines of radius and
 * height that Revolve turns about the upright axis. Corner stamps the current place, size, bone
 * and colour on what it adds, so these must be set before the part. Lower roundness means fewer
 * sides, rings and edge steps.
 */
using System.Numerics;

namespace Cairnfall.Stage;

public sealed partial class Sculptor
{
    /// <summary>
    /// Right × Up gives Out in each row, as Y × Z = X in the first, so triangles that go right and
    /// then up face outward. Swapping the two would turn that face inside out.
    /// </summary>
    private static readonly (Vector3 Out, Vector3 Right, Vector3 Up)[] Faces =
    [
        (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ), (-Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY),
        (Vector3.UnitY, Vector3.UnitZ, Vector3.UnitX), (-Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ),
        (Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitZ, Vector3.UnitY, Vector3.UnitX),
    ];

    /// <summary>A box around the place. `taper`: size of the top against the foot. Round edges catch light and close the outline.</summary>
    public Sculptor Box(float width, float height, float depth, float edge = 0.05f, float taper = 1, int steps = 1)
    {
        // Low roundness overrides the caller: below 0.5 the box has sharp edges and two triangles
        // to a face.
        steps = roundness < 0.5f ? 0 : roundness < 0.7f ? 1 : steps;
        var half = new Vector3(width, height, depth) / 2;
        // A larger edge would make `inner` negative and cross the faces: a box 0.08 wide gets at
        // most 0.04.
        edge = MathF.Min(edge, MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        edge = steps == 0 ? 0 : edge;
        var inner = half - new Vector3(edge);
        // Each line pairs a side of the inner box with a tilt of the normal, in units of 45
        // degrees. One step gives (-1, -1), (-1, 0), (1, 0), (1, 1): the middle two span the flat
        // face, the outer ones its rounding.
        var lines = new (float Side, float Angle)[2 * steps + 2];
        for (var i = 0; i <= steps; i++)
            (lines[i], lines[steps + 1 + i]) = steps == 0 ? ((-1, 0), (1, 0)) : ((-1, i / (float)steps - 1), (1, i / (float)steps));

        foreach (var face in Faces)
        {
            for (var i = 0; i + 1 < lines.Length; i++)
            {
                for (var j = 0; j + 1 < lines.Length; j++)
                {
                    Point(face, i, j); Point(face, i + 1, j); Point(face, i + 1, j + 1);
                    Point(face, i, j); Point(face, i + 1, j + 1); Point(face, i, j + 1);
                }
            }
        }
        return this;

        void Point((Vector3 Out, Vector3 Right, Vector3 Up) face, int i, int j)
        {
            // At a tilt of 1 the tangent is 1, so the normal leans equally towards both faces of
            // an edge and their rims meet.
            var normal = Vector3.Normalize(face.Out
                + face.Right * MathF.Tan(lines[i].Angle * MathF.PI / 4) + face.Up * MathF.Tan(lines[j].Angle * MathF.PI / 4));
            var at = (face.Out + face.Right * lines[i].Side + face.Up * lines[j].Side) * inner + normal * edge;
            var share = at.Y / height + 0.5f;
            var wide = 1 + (taper - 1) * share;
            Corner(new Vector3(at.X * wide, at.Y, at.Z * wide), normal, share);
        }
    }

    /// <summary>Turned on a lathe about the upright axis, from (radius, height) points, bottom to top.</summary>
    public Sculptor Lathe(int sides, params ReadOnlySpan<(float Radius, float Height)> outline)
    {
        var widest = 0f;
        foreach (var (radius, _) in outline)
            widest = MathF.Max(widest, radius);
        return Revolve(sides, Math.Max(FewestSides, (int)(widest * size.X * scale * SidesPerRadius)), outline);
    }

    private Sculptor Revolve(int sides, int fewest, ReadOnlySpan<(float Radius, float Height)> outline)
    {
        // The inner Min respects a request below the floor: with a floor of 6, 4 sides stay 4,
        // while 8 at roundness 0.5 become 6.
        sides = Rounded(sides, Math.Min(sides, fewest));
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var (_, height) in outline)
            (low, high) = (MathF.Min(low, height), MathF.Max(high, height));
        var tall = MathF.Max(1e-4f, high - low);

        for (var i = 0; i + 1 < outline.Length; i++)
        {
            for (var side = 0; side < sides; side++)
            {
                // Where a ring has radius 0, one triangle of each pair would have two equal
                // corners, so it is left out. An end with a larger radius stays open.
                if (outline[i + 1].Radius > 0)
                {
                    Point(outline, i, side); Point(outline, i + 1, side); Point(outline, i + 1, side + 1);
                }
                if (outline[i].Radius > 0)
                {
                    Point(outline, i, side); Point(outline, i + 1, side + 1); Point(outline, i, side + 1);
                }
            }
        }
        return this;

        void Point(ReadOnlySpan<(float Radius, float Height)> outline, int i, int side)
        {
            // The normal is the step from the previous point to the next, turned by a right angle:
            // from (1, 0) to (0, 1) it is (1, 1). An end point stands in for its missing
            // neighbour. On the axis there is no sideways direction, so the normal points straight
            // down or up.
            var (before, here, after) = (outline[Math.Max(0, i - 1)], outline[i], outline[Math.Min(outline.Length - 1, i + 1)]);
            var (outward, upward) = here.Radius == 0
                ? (0f, i == 0 ? -1f : 1f)
                : (after.Height - before.Height, before.Radius - after.Radius);
            var (sine, cosine) = MathF.SinCos(side * MathF.Tau / sides);
            Corner(new Vector3(cosine * here.Radius, here.Height, sine * here.Radius),
                new Vector3(cosine * outward, upward, sine * outward), (here.Height - low) / tall);
        }
    }

    /// <summary>A ball, or a slice of it: from 0 (bottom) to 1 (top).</summary>
    public Sculptor Ball(float radius, int sides = 10, int rings = 6, float from = 0, float to = 1)
    {
        // Radius 0.3 at size and scale 1 gives 5.5 + 2.1, cut to 7 sides; radius 0.05 gives 5,
        // raised to 6.
        var fewest = Math.Max(FewestSides, (int)(FewestSides - 0.5f + radius * size.X * scale * SidesPerBallRadius));
        rings = Rounded(rings, Math.Max(3, Math.Min(rings, (int)(fewest * (to - from) * 0.58f))));
        Span<(float, float)> outline = stackalloc (float, float)[rings + 1];
        for (var i = 0; i <= rings; i++)
        {
            var share = from + (to - from) * i / rings;
            var (sine, cosine) = MathF.SinCos(MathF.PI * (share - 0.5f));
            // The computed cosine is not exactly 0 at the poles, but Revolve compares with 0 to
            // find them.
            outline[i] = (share is <= 0 or >= 1 ? 0 : cosine * radius, sine * radius);
        }
        return Revolve(sides, fewest, outline);
    }

    /// <summary>Hangs down from the place: an arm, a leg, a finger.</summary>
    public Sculptor Limb(float top, float bottom, float length, int sides = 8) => Lathe(sides,
        (0, -length - bottom * 0.7f), (bottom * 0.7f, -length - bottom * 0.5f), (bottom, -length), ((top + bottom) / 2, -length / 2),
        (top, 0), (top * 0.7f, top * 0.6f), (0, top * 0.85f));

    /// <summary>Lies flat: a belt, a collar, a hat's brim.</summary>
    public Sculptor Ring(float radius, float thickness, int sides = 14)
    {
        Span<(float, float)> outline = stackalloc (float, float)[7];
        for (var i = 0; i < 7; i++)
        {
            // Runs from the inner rim under, out, over and back in steps of 60 degrees; the
            // seventh point closes the loop.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 6 - MathF.PI);
            outline[i] = (radius + thickness * cosine, thickness * sine);
        }
        return Lathe(sides, outline);
    }

    /// <summary>From the base at the place to a tip above it: horns, hair, blades of grass, fangs.</summary>
    public Sculptor Spike(float radius, float length, int sides = 6)
        => Lathe(sides, (0, -radius * 0.8f), (radius, 0), (radius * 0.62f, length * 0.55f), (0, length));

    /// <summary>One flat triangle; heights say how light each corner is.</summary>
    public Sculptor Triangle(Vector3 a, Vector3 b, Vector3 c, float heightA = 1, float heightB = 1, float heightC = 1)
    {
        var normal = Vector3.Cross(b - a, c - a);
        // A triangle without area has no direction to normalize. Leaving out all three corners
        // keeps the list in threes, as Both and Carved need.
        if (normal.LengthSquared() < 1e-12f)
            return this;
        Corner(a, normal, heightA);
        Corner(b, normal, heightB);
        Corner(c, normal, heightC);
        return this;
    }

    /// <summary>
    /// Halves round to the even number: 5 steps at roundness 0.5 become 2, unless `least` is
    /// higher.
    /// </summary>
    private int Rounded(int steps, int least) => Math.Max(least, (int)MathF.Round(steps * roundness));
}
