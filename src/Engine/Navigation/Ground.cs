using System.Numerics;

namespace Cairnfall.Engine;

/// Measures on the ground plane. Products keep all their bits, so a point on a line is on the line.
internal static class Ground
{
    /// Above zero when the point lies to the left of somebody who looks from a to b.
    public static long Side(FixedVec2 a, FixedVec2 b, FixedVec2 point) =>
        (b.X.Raw - a.X.Raw) * (point.Y.Raw - a.Y.Raw) - (b.Y.Raw - a.Y.Raw) * (point.X.Raw - a.X.Raw);

    public static long SquaredDistance(FixedVec2 a, FixedVec2 b)
    {
        var x = a.X.Raw - b.X.Raw;
        var y = a.Y.Raw - b.Y.Raw;
        return x * x + y * y;
    }

    public static Fixed Distance(FixedVec2 a, FixedVec2 b) => new(Root(SquaredDistance(a, b)));

    public static FixedVec2 Nearest(FixedVec2 a, FixedVec2 b, FixedVec2 point)
    {
        var along = b - a;
        var length2 = along.SquaredLength;
        var share = FixedVec2.Dot(point - a, along);
        return share.Raw <= 0 ? a : share >= length2 ? b : a + along * (share / length2);
    }

    /// Where somebody on the way from a to b passes the gap between left and right, or the end of the gap that is closest to that way.
    public static FixedVec2 Crossing(FixedVec2 a, FixedVec2 b, FixedVec2 left, FixedVec2 right)
    {
        var leftSide = new Fixed(Side(a, b, left) >> Fixed.FractionBits);
        var rightSide = new Fixed(Side(a, b, right) >> Fixed.FractionBits);
        if (leftSide <= 0)
            return left;
        return rightSide >= 0 ? right : left + (right - left) * (leftSide / (leftSide - rightSide));
    }

    /// PERF: searches ask for some thousand lengths a tick, and the general root works on 128 bits.
    private static long Root(long square)
    {
        if (square <= 0)
            return 0;
        var root = 1L << ((65 - BitOperations.LeadingZeroCount((ulong)square)) / 2);
        while (true)
        {
            var next = (root + square / root) >> 1;
            if (next >= root)
                return root;
            root = next;
        }
    }
}
