namespace Cairnfall.Engine;

/// <summary>
/// Sweeps a sphere against a solid by conservative advancement: each step goes as far as the plane between the sphere and the
/// solid's nearest point allows. A flat side takes one step, a round one a few.
/// </summary>
internal static class SweepCast
{
    private const int MostSteps = 32;

    /// <summary>Closer than this, 0.0001 units, is touching.</summary>
    private const int Near = 8;

    public static bool Meets(in Way way, int radius, in Solid solid, ref PhysicsHit hit)
    {
        var share = 0L;
        for (var step = 0; step < MostSteps && share < Way.Whole; step++)
        {
            var middle = way.At(share);
            var point = solid.Nearest(middle);
            var gap = middle - point;
            // A sphere whose centre is inside the solid is treated as a line.
            if (gap.IsVague)
                return LineCast.Meets(way, solid, ref hit);
            var distance = gap.Length;
            var approach = -RawVec.Dot(way.Move, gap) / distance;
            if (approach <= 0)
                return false;
            if (distance <= radius + Near)
            {
                hit = new PhysicsHit { Share = way.ToFixed(share), Point = point.ToFixed(), Normal = gap.Direction(out _) };
                return true;
            }
            share += Way.Share(distance - radius, approach);
        }
        return false;
    }
}
