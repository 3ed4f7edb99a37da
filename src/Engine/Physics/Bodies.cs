/*
 * Decides whether two solids share space, choosing the test by their kinds. A sphere on either
 * side goes to BallReaches; other pairs must overlap in height and then, seen from above, in
 * PlansOverlap. The comparisons are strict, which is what lets touching solids pass as apart.
 */
namespace Cairnfall.Engine;

/// <summary>Overlap tests of two solids. Solids that merely touch do not overlap: a body that stands on the ground is not in it.</summary>
internal static class Bodies
{
    public static bool Overlap(in Solid a, in Solid b)
    {
        if (a.Kind == ShapeKind.Sphere)
            return BallReaches(a, b);
        if (b.Kind == ShapeKind.Sphere)
            return BallReaches(b, a);
        return a.Bottom < b.Top && b.Bottom < a.Top && PlansOverlap(a, b);
    }

    private static bool BallReaches(in Solid ball, in Solid other)
    {
        long x = (long)ball.X - other.X, z = (long)ball.Z - other.Z;
        if (other.Kind == ShapeKind.Sphere)
            return new RawVec(x, (long)ball.Y - other.Y, z).SquaredLength < Square((long)ball.Radius + other.Radius);
        // The ball's widest cut at a height of the other body.
        var away = long.Max(other.Bottom - (long)ball.Y, (long)ball.Y - other.Top);
        // away is how far the ball's centre lies above or below the body, and not positive when
        // level with it. With radius 5 and away 3, cut2 is 25 - 9 = 16, a circle of radius 4; with
        // away 5 nothing is left.
        var cut2 = Square(ball.Radius) - (away > 0 ? away * away : 0);
        if (cut2 <= 0)
            return false;
        if (other.Kind == ShapeKind.Box)
            return SquaredDistance(other, x, z) < cut2;
        var reach = other.Radius + (away > 0 ? SquareRoot.Of((ulong)cut2) : ball.Radius);
        return x * x + z * z < reach * reach;
    }

    private static bool PlansOverlap(in Solid a, in Solid b)
    {
        // The offset leads from b to a, so the case where a is the box negates it.
        long x = (long)a.X - b.X, z = (long)a.Z - b.Z;
        return (a.Kind, b.Kind) switch
        {
            (ShapeKind.Cylinder, ShapeKind.Cylinder) => x * x + z * z < Square((long)a.Radius + b.Radius),
            (ShapeKind.Cylinder, ShapeKind.Box) => SquaredDistance(b, x, z) < Square(a.Radius),
            (ShapeKind.Box, ShapeKind.Cylinder) => SquaredDistance(a, -x, -z) < Square(b.Radius),
            (ShapeKind.Box, ShapeKind.Box) => Separation.OfBoxes(a, b).Depth > 0,
            _ => false,
        };
    }

    /// <summary>
    /// x and z lead from the box's centre to the point. Inward turns them to the box's own axes,
    /// where only the part beyond each extent counts: 7 along an extent of 4 leaves 3, and a point
    /// inside gives 0.
    /// </summary>
    private static long SquaredDistance(in Solid box, long x, long z)
    {
        (x, z) = box.Inward(x, z);
        return Square(long.Max(long.Abs(x) - box.ExtentX, 0)) + Square(long.Max(long.Abs(z) - box.ExtentZ, 0));
    }

    private static long Square(long length) => length * length;
}
