namespace Cairnfall.Engine;

public sealed partial class SimNavMesh
{
    private const int Sides = 16;

    /// <summary>The corners of a polygon within a circle of radius 1, clockwise. It leaves out 3% of the circle.</summary>
    private static readonly FixedVec2[] Rim =
        [.. Enumerable.Range(0, Sides).Select(side => FixedVec2.Up.Rotated(Fixed.Pi * -2 * side / Sides))];

    /// <summary>In units; a map is smaller.</summary>
    private static readonly Fixed Everywhere = 1000;

    /// <summary>Rounding must not carry a point out of the circle.</summary>
    private static readonly Fixed Hair = Fixed.Ratio(1, 1000);

    /// <summary>A uniformly random point of the mesh within the radius; false if there is none. Always takes three random draws.</summary>
    public bool TryGetRandom(FixedVec3 center, Fixed radius, ref SimRandom random, long mask, out FixedVec3 point)
    {
        var (pick, along, across) = (random.Next(), random.Next(), random.Next());
        if (along + across > 1)
            (along, across) = (Fixed.One - along, Fixed.One - across);

        point = default;
        radius = Fixed.Min(radius, Everywhere) - Hair;
        Span<FixedVec2> piece = stackalloc FixedVec2[3 + Sides];
        Fixed all = 0;
        for (var triangle = 0; triangle < Triangles.Length; triangle++)
            all += Area(piece[..Cut(triangle, center.XZ, radius, mask, piece)]);
        var rest = pick * all;
        for (var triangle = 0; triangle < Triangles.Length && all > 0; triangle++)
        {
            var count = Cut(triangle, center.XZ, radius, mask, piece);
            for (var i = 2; i < count; i++)
            {
                rest -= Area([piece[0], piece[i - 1], piece[i]]);
                if (rest >= 0)
                    continue;
                var place = piece[0] + (piece[i - 1] - piece[0]) * along + (piece[i] - piece[0]) * across;
                // Rounding may have put the point just off the mesh.
                return TryGetClosest(OnTriangle(triangle, place), 1, mask, out point);
            }
        }
        return false;
    }

    /// <summary>The part of a triangle within a circle, as the corners of a polygon; returns how many there are.</summary>
    private int Cut(int triangle, FixedVec2 center, Fixed radius, long mask, Span<FixedVec2> piece)
    {
        var (a, b, c) = Corners(triangle);
        var near = center - new FixedVec2(radius, radius);
        var far = center + new FixedVec2(radius, radius);
        if ((Triangles[triangle].RegionMask & mask) == 0
            || Fixed.Max(a.X, Fixed.Max(b.X, c.X)) < near.X || Fixed.Min(a.X, Fixed.Min(b.X, c.X)) > far.X
            || Fixed.Max(a.Y, Fixed.Max(b.Y, c.Y)) < near.Y || Fixed.Min(a.Y, Fixed.Min(b.Y, c.Y)) > far.Y)
            return 0;
        (piece[0], piece[1], piece[2]) = (a, b, c);
        var count = 3;
        for (var side = 0; side < Sides && count > 0; side++)
            count = KeepRight(center + Rim[side] * radius, center + Rim[(side + 1) % Sides] * radius, piece, count);
        return count;
    }

    /// <summary>Cuts off what lies left of the line from a to b.</summary>
    private static int KeepRight(FixedVec2 a, FixedVec2 b, Span<FixedVec2> piece, int count)
    {
        Span<FixedVec2> kept = stackalloc FixedVec2[3 + Sides];
        var number = 0;
        for (var i = 0; i < count; i++)
        {
            var (corner, next) = (piece[i], piece[(i + 1) % count]);
            var (here, there) = (Ground.Side(a, b, corner), Ground.Side(a, b, next));
            if (here <= 0)
                kept[number++] = corner;
            if ((here < 0 && there > 0) || (here > 0 && there < 0))
                kept[number++] = corner + (next - corner) * Fixed.FromRaw((long)(((Int128)here << Fixed.FractionBits) / (here - there)));
        }
        kept[..number].CopyTo(piece);
        return number;
    }

    private static Fixed Area(ReadOnlySpan<FixedVec2> piece)
    {
        Fixed area = 0;
        for (var i = 2; i < piece.Length; i++)
            area += Fixed.FromRaw(Ground.Side(piece[0], piece[i - 1], piece[i]) >> (Fixed.FractionBits + 1));
        return area;
    }
}
