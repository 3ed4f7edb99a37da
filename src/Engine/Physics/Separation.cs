namespace Cairnfall.Engine;

/// <summary>The shortest move that separates two overlapping bodies: its direction and depth.</summary>
internal readonly record struct Separation(FixedVec3 Normal, long Depth)
{
    private static readonly FixedVec3 Right = new(1, 0, 0);

    private Separation Reversed => this with { Normal = -Normal };

    public static Separation Of(in Solid asking, in Solid other)
    {
        if (asking.Kind != ShapeKind.Sphere)
            return other.Kind == ShapeKind.Sphere ? Of(other, asking).Reversed : OfUprights(asking, other);
        var isBall = other.Kind == ShapeKind.Sphere;
        var gap = asking.Middle - (isBall ? other.Middle : other.Nearest(asking.Middle));
        if (gap.IsVague && !isBall)
            return OfUprights(asking, other);
        var apart = gap.Direction(out var distance);
        return new Separation(apart == default ? Right : apart, asking.Radius + (isBall ? other.Radius : 0) - distance);
    }

    /// <summary>Sideways, or over the top or under the foot when that is shorter.</summary>
    private static Separation OfUprights(in Solid asking, in Solid other)
    {
        var up = (long)other.Top - asking.Bottom;
        var down = (long)asking.Top - other.Bottom;
        var upright = up <= down ? new Separation(FixedVec3.Up, up) : new Separation(-FixedVec3.Up, down);
        var level = OfPlans(asking, other);
        return level.Depth <= upright.Depth ? level : upright;
    }

    private static Separation OfPlans(in Solid asking, in Solid other)
    {
        if (asking.Kind == ShapeKind.Box)
            return other.Kind == ShapeKind.Box ? OfBoxes(asking, other) : OfPlans(other, asking).Reversed;
        long x = (long)asking.X - other.X, z = (long)asking.Z - other.Z;
        return other.Kind == ShapeKind.Box
            ? OfCircleAndBox(asking.Radius, other, x, z) : OfCircles((long)asking.Radius + other.Radius, x, z);
    }

    private static Separation OfCircles(long reach, long x, long z)
    {
        var apart = new RawVec(x, 0, z).Direction(out var distance);
        return new Separation(apart == default ? Right : apart, reach - distance);
    }

    private static Separation OfCircleAndBox(long radius, in Solid box, long x, long z)
    {
        (x, z) = box.Inward(x, z);
        var gap = new RawVec(x - long.Clamp(x, -box.ExtentX, box.ExtentX), 0, z - long.Clamp(z, -box.ExtentZ, box.ExtentZ));
        if (!gap.IsVague)
        {
            var (gapX, gapZ) = box.Outward(gap.X, gap.Z);
            return OfCircles(radius, gapX, gapZ);
        }
        // The middle of the circle is in the box: out through the nearest side.
        var toSideX = box.ExtentX - long.Abs(x);
        var toSideZ = box.ExtentZ - long.Abs(z);
        return toSideX <= toSideZ
            ? new Separation(Side(box, x < 0 ? -1 : 1, 0), radius + toSideX)
            : new Separation(Side(box, 0, z < 0 ? -1 : 1), radius + toSideZ);
    }

    /// <summary>The separating axis test of two rectangles.</summary>
    public static Separation OfBoxes(in Solid a, in Solid b)
    {
        var least = new Separation(default, long.MaxValue);
        foreach (var side in (ReadOnlySpan<FixedVec3>)[Side(a, 1, 0), Side(a, 0, 1), Side(b, 1, 0), Side(b, 0, 1)])
        {
            var apart = Along(side, (long)a.X - b.X, (long)a.Z - b.Z);
            var depth = HalfWidth(a, side) + HalfWidth(b, side) - long.Abs(apart);
            if (depth < least.Depth)
                least = new Separation(apart < 0 ? -side : side, depth);
        }
        return least;
    }

    private static long HalfWidth(in Solid box, FixedVec3 side)
    {
        var (x, z) = box.Inward(side.X.Raw, side.Z.Raw);
        return (box.ExtentX * long.Abs(x) + box.ExtentZ * long.Abs(z)) >> Fixed.FractionBits;
    }

    private static long Along(FixedVec3 side, long x, long z) => (x * side.X.Raw + z * side.Z.Raw) >> Fixed.FractionBits;

    private static FixedVec3 Side(in Solid box, int x, int z)
    {
        var (sideX, sideZ) = box.Outward((long)x << Fixed.FractionBits, (long)z << Fixed.FractionBits);
        return new FixedVec3(Fixed.FromRaw(sideX), 0, Fixed.FromRaw(sideZ));
    }
}
