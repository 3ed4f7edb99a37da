namespace Cairnfall.Engine;

public sealed partial class SimNavMesh
{
    /// How far beside the ground a way may begin or end: bodies are thinner than the space that the ground leaves around solid things.
    private static readonly Fixed Tolerance = 2;

    private PathSearch? idle;

    /// Whether one can walk from here to there.
    public PathResult FindPath(FixedVec3 from, FixedVec3 to, long mask) => FindPath(from, to, mask, [], false, out _);

    /// The corners of the way, the end included and the start left out.
    public PathResult FindPath(FixedVec3 from, FixedVec3 to, long mask, Span<FixedVec3> corners, out int count) =>
        FindPath(from, to, mask, corners, true, out count);

    private PathResult FindPath(FixedVec3 from, FixedVec3 to, long mask, Span<FixedVec3> corners, bool wantsCorners, out int count)
    {
        count = 0;
        if (!TryGetClosest(from, Tolerance, mask, out var start, out var startTriangle))
            return PathResult.BadStart;
        if (!TryGetClosest(to, Tolerance, mask, out var end, out var endTriangle))
            return PathResult.BadEnd;

        // Matches that run side by side may share a mesh; a search belongs to one of them at a time.
        var search = Interlocked.Exchange(ref idle, null);
        if (search?.Mask != mask)
            search = new PathSearch(this, mask);
        var result = PathResult.NoPath;
        if (search.Find(start, startTriangle, end, endTriangle))
        {
            count = search.Write(corners);
            result = !wantsCorners || count <= corners.Length ? PathResult.Found : PathResult.TooLong;
            count = int.Min(count, corners.Length);
        }
        idle = search;
        return result;
    }
    public int Views;
}
