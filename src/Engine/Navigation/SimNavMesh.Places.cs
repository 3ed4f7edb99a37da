/*
 * Finds the triangle under a point or, for a place off the mesh, the nearest one, ignoring height.
 * TryGetClosest first asks TriangleAt, which reads a single grid cell, and only after a miss has
 * ClosestTriangle scan the cells around. Both rely on the grid that FillGrids writes; an empty one
 * finds nothing.
 */
namespace Cairnfall.Engine;

public sealed partial class SimNavMesh
{
    /// <summary>The index of the triangle under a point, in one of the mask's regions, or -1.</summary>
    public int TriangleAt(FixedVec3 point, long mask) => TriangleAt(point.XZ, mask);

    public bool Contains(FixedVec3 point, long mask) => TriangleAt(point, mask) >= 0;

    /// <summary>The closest point of the ground, measured on the ground plane; false when there is none within the radius.</summary>
    public bool TryGetClosest(FixedVec3 position, Fixed radius, long mask, out FixedVec3 point) =>
        TryGetClosest(position, radius, mask, out point, out _);

    public bool TryGetClosest(FixedVec3 position, Fixed radius, long mask, out FixedVec3 point, out int triangle)
    {
        var place = position.XZ;
        triangle = TriangleAt(place, mask);
        if (triangle < 0)
            triangle = ClosestTriangle(ref place, radius, mask);
        point = triangle < 0 ? default : OnTriangle(triangle, place);
        return triangle >= 0;
    }

    /// <summary>
    /// The height is that of the triangle's centre, even where the triangle slopes.
    /// </summary>
    internal FixedVec3 OnTriangle(int triangle, FixedVec2 place) => new(place.X, Triangles[triangle].Center.Y, place.Y);

    internal int TriangleAt(FixedVec2 point, long mask)
    {
        // One cell is enough, since a triangle is listed in the cells it touches. On a shared edge
        // the first one listed wins.
        foreach (var triangle in At(TriangleGrid, Column(point.X), Row(point.Y)))
        {
            if ((Triangles[triangle].RegionMask & mask) != 0 && Covers(triangle, point))
                return triangle;
        }
        return -1;
    }

    private bool Covers(int triangle, FixedVec2 point)
    {
        var (a, b, c) = Corners(triangle);
        // Zero counts as inside, so no gap opens between neighbours.
        return Ground.Side(a, b, point) >= 0 && Ground.Side(b, c, point) >= 0 && Ground.Side(c, a, point) >= 0;
    }

    /// <summary>Finds the triangle closest to a place off the mesh, and moves the place onto it.</summary>
    private int ClosestTriangle(ref FixedVec2 place, Fixed radius, long mask)
    {
        var from = place;
        var found = -1;
        radius = Fixed.Min(radius, Fixed.UsableMax);
        // A raw square, to compare with SquaredDistance without a root.
        var best = radius.Raw * radius.Raw;
        for (var row = Row(from.Y - radius); row <= Row(from.Y + radius); row++)
        {
            for (var column = Column(from.X - radius); column <= Column(from.X + radius); column++)
            {
                foreach (var triangle in At(TriangleGrid, column, row))
                {
                    if ((Triangles[triangle].RegionMask & mask) == 0)
                        continue;
                    var point = ClosestOnEdges(triangle, from);
                    var distance = Ground.SquaredDistance(from, point);
                    // With radius 1, a first triangle at exactly 1 is accepted, and a later one
                    // must be closer. Ties thus go to the first in scan order, and meeting a
                    // triangle again in another cell changes nothing.
                    if (distance > best || (distance == best && found >= 0))
                        continue;
                    (found, best, place) = (triangle, distance, point);
                }
            }
        }
        return found;
    }

    private FixedVec2 ClosestOnEdges(int triangle, FixedVec2 from)
    {
        var (a, b, c) = Corners(triangle);
        // Edges suffice because TriangleAt has already missed; a place inside would be moved to
        // the rim.
        var best = Ground.Nearest(a, b, from);
        foreach (var point in (ReadOnlySpan<FixedVec2>)[Ground.Nearest(b, c, from), Ground.Nearest(c, a, from)])
        {
            if (Ground.SquaredDistance(from, point) < Ground.SquaredDistance(from, best))
                best = point;
        }
        return best;
    }

    /// <summary>
    /// As uint, -1 becomes 4294967295, so one comparison rejects both ends, and scans may run past
    /// the grid.
    /// </summary>
    private ReadOnlySpan<int> At(int[][] grid, int column, int row) =>
        (uint)column < (uint)GridSizeX && (uint)row < (uint)GridSizeY && grid.Length > 0 ? grid[column + row * GridSizeX] : [];
}
