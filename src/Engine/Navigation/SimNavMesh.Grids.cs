/*
 * Sorts the mesh's triangles, triangle centres and borders into grid cells, so that a lookup reads
 * one cell's list instead of a whole array. FillGrids gathers pairs of cell and index through
 * Collect, and Cells turns them into one array per cell. The meshes' arrays and grid dimensions
 * must be set first, and changing them calls for another fill.
 */
namespace Cairnfall.Engine;

public sealed partial class SimNavMesh
{
    /// <summary>
    /// Writes the lookup grids for what the other arrays hold. Something that only touches a cell belongs to it,
    /// so that a point on the edge of a cell finds its triangle.
    /// </summary>
    public void FillGrids()
    {
        var triangles = new List<(int Cell, int Index)>();
        var centers = new List<(int Cell, int Index)>();
        var borders = new List<(int Cell, int Index)>();
        for (var i = 0; i < Triangles.Length; i++)
        {
            var (a, b, c) = Corners(i);
            Collect(triangles, i, [a, b, c]);
            Collect(centers, i, [Triangles[i].Center.XZ]);
        }
        for (var i = 0; i < Borders.Length; i++)
            Collect(borders, i, [Borders[i].Start.XZ, Borders[i].End.XZ]);
        TriangleGrid = Cells(triangles);
        TriangleCenterGrid = Cells(centers);
        BorderGrid = Cells(borders);
    }

    internal (FixedVec2 A, FixedVec2 B, FixedVec2 C) Corners(int triangle)
    {
        ref readonly var t = ref Triangles[triangle];
        return (Vertices[t.A].Point.XZ, Vertices[t.B].Point.XZ, Vertices[t.C].Point.XZ);
    }

    private void Collect(List<(int, int)> found, int index, ReadOnlySpan<FixedVec2> shape)
    {
        var (near, far) = (shape[0], shape[0]);
        foreach (var point in shape)
        {
            near = new FixedVec2(Fixed.Min(near.X, point.X), Fixed.Min(near.Y, point.Y));
            far = new FixedVec2(Fixed.Max(far.X, point.X), Fixed.Max(far.Y, point.Y));
        }
        // Parts outside the grid are dropped. The bounding box is needed besides Reaches, which
        // alone would accept cells all along a border's endless line.
        for (var row = int.Max(Row(near.Y), 0); row <= Row(far.Y) && row < GridSizeY; row++)
        {
            for (var column = int.Max(Column(near.X), 0); column <= Column(far.X) && column < GridSizeX; column++)
            {
                if (Reaches(shape, column, row))
                    found.Add((column + row * GridSizeX, index));
            }
        }
    }

    /// <summary>False when the whole cell lies to the right of one edge.</summary>
    private bool Reaches(ReadOnlySpan<FixedVec2> shape, int column, int row)
    {
        // Cells count from the middle: with GridSizeX 10, column 5 starts at WorldOffset.X.
        var near = new FixedVec2(WorldOffset.X, WorldOffset.Z)
            + new FixedVec2(column - GridSizeX / 2, row - GridSizeY / 2) * GridNodeSize;
        var far = near + new FixedVec2(GridNodeSize, GridNodeSize);
        for (var i = 0; i < shape.Length; i++)
        {
            var (a, b) = (shape[i], shape[(i + 1) % shape.Length]);
            // For an edge running up and right this is the cell's upper left corner. Side 0 is a
            // touch and counts, so a lone point passes too. Triangles must be counter-clockwise.
            var leftmost = new FixedVec2(b.Y > a.Y ? near.X : far.X, b.X > a.X ? far.Y : near.Y);
            if (Ground.Side(a, b, leftmost) < 0)
                return false;
        }
        return true;
    }

    private int[][] Cells(List<(int Cell, int Index)> found)
    {
        var cells = new int[GridSizeX * GridSizeY][];
        // Empty cells share one array, so readers need no null check.
        Array.Fill(cells, []);
        // Grouping keeps the order of collection, so indexes ascend within a cell.
        foreach (var cell in found.GroupBy(entry => entry.Cell, entry => entry.Index))
            cells[cell.Key] = [.. cell];
        return cells;
    }
}
