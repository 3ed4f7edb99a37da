namespace Cairnfall.Engine;

public sealed partial class SimNavMesh
{
    /// <summary>How far off the mesh a path may begin or end, in units: bodies can stand closer to obstacles than it reaches.</summary>
    private static readonly Fixed Tolerance = 2;

    private PathSearch? idle;

    internal void PrepareSearch(long mask) => idle ??= new PathSearch(this, mask);

    /// <summary>Only tests whether a path exists.</summary>
    public PathResult FindPath(FixedVec3 from, FixedVec3 to, long mask)
    {
        var result = FindPath(from, to, mask, [], out _, out _);
        return result == PathResult.TooLong ? PathResult.Found : result;
    }

    /// <summary>Writes the corners of the path, its end included and its start left out.</summary>
    public PathResult FindPath(FixedVec3 from, FixedVec3 to, long mask, Span<FixedVec3> corners, out int count) =>
        FindPath(from, to, mask, corners, out count, out _);

    /// <summary>The leaps have one bit for every corner that lies at the far end of a link.</summary>
    internal PathResult FindPath(FixedVec3 from, FixedVec3 to, long mask, Span<FixedVec3> corners, out int count, out int leaps)
    {
        (count, leaps) = (0, 0);
        if (!TryGetClosest(from, Tolerance, mask, out var start, out var startTriangle))
            return PathResult.BadStart;
        if (!TryGetClosest(to, Tolerance, mask, out var end, out var endTriangle))
            return PathResult.BadEnd;

        // Parallel matches may share a mesh, so a search object is taken by one at a time.
        var search = Interlocked.Exchange(ref idle, null);
        if (search?.Mask != mask)
            search = new PathSearch(this, mask);
        var isFound = search.Find(start, startTriangle, end, endTriangle);
        if (isFound)
            count = search.Write(corners, out leaps);
        idle = search;
        if (count <= corners.Length)
            return isFound ? PathResult.Found : PathResult.NoPath;
        count = corners.Length;
        return PathResult.TooLong;
    }
}
