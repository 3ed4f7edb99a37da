namespace Cairnfall.Engine;

/// The navigation mesh: triangles connected by portals. Each module has one, and so has the map joined from modules. The code that
/// joins meshes fills the arrays; afterwards they are read-only.
public sealed partial class SimNavMesh
{
    public string Name { get; set; } = "";

    /// Cells of the lookup grids along x and z.
    public int GridSizeX { get; init; }
    public int GridSizeY { get; init; }

    /// The length of a grid cell in units.
    public Fixed GridNodeSize { get; init; }

    /// The middle of the lookup grids.
    public FixedVec3 WorldOffset { get; init; }

    /// How far the ground keeps from everything solid.
    public Fixed MinAgentRadius { get; init; }

    public NavTriangle[] Triangles { get; set; } = [];
    public NavVertex[] Vertices { get; set; } = [];
    public NavBorder[] Borders { get; set; } = [];
    public NavLink[] Links { get; set; } = [];

    /// For every cell, x + z × GridSizeX, the indexes of the triangles that reach into it,
    /// of those whose centre lies in it, and of the borders that reach into it.
    public int[][] TriangleGrid { get; set; } = [];
    public int[][] TriangleCenterGrid { get; set; } = [];
    public int[][] BorderGrid { get; set; } = [];

    /// True for a mesh that is not filled yet; every query then finds nothing.
    public bool IsEmpty => Vertices.Length == 0;

    /// The row or column of the grids that a place lies in; -1 and the grid's size stand for everything outside.
    internal int Column(Fixed x) => Cell(x - WorldOffset.X, GridSizeX);
    internal int Row(Fixed z) => Cell(z - WorldOffset.Z, GridSizeY);

    private int Cell(Fixed fromMiddle, int size)
    {
        var fromEdge = fromMiddle + GridNodeSize * size / 2;
        return fromEdge < 0 ? -1 : (int)Fixed.Min(fromEdge / GridNodeSize, size);
    }
}
