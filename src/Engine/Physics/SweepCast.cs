namespace Cairnfall.Engine;

/// Where a ball on its way first touches a solid. It goes forward by what is free at least, measured against the plane
/// between the ball and the nearest point of the solid: one step for a flat side, a few for a round one.
internal static class SweepCast
{
    private const int MostSteps = 32;

    /// Closer than this, 0.0001 units, is touching.
    private const int Near = 8;

    public static bool Meets(in Way way, int radius, in Solid solid, out long share, out RawVec point, out FixedVec3 normal)
    {
        (share, point, normal) = (0, default, default);
        for (var step = 0; step < MostSteps; step++)
        {
            var middle = way.At(share);
            point = solid.Nearest(middle);
            var gap = middle - point;
            if (gap == default)
                return StartsInside(way, solid, out normal);
            var distance = Root.Of(gap.SquaredLength);
            var approach = -RawVec.Dot(way.Move, gap) / distance;
            if (approach <= 0)
                return false;
            if (distance <= radius + Near)
            {
                normal = gap.Direction(distance);
                return true;
            }
            share += Way.Share(distance - radius, approach);
            if (share >= Way.Whole)
                return false;
        }
        return false;
    }

    /// The middle of the ball is in the solid, where the ball counts as a line does.
    private static bool StartsInside(in Way way, in Solid solid, out FixedVec3 normal)
    {
        var isMet = LineCast.Meets(way, solid, out var hit);
        normal = hit.Normal;
        return isMet;
    }
}
