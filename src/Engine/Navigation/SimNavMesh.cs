namespace Cairnfall.Engine;

/// <summary>
/// The navigation mesh: triangles connected by portals. Each module has one, and so has the map joined from modules. The code that
/// joins meshes fills the arrays; afterwards they are read-only.
/// </summary>
public sealed partial class SimNavMesh
{
    public string Name { get; set; } = "";

    /// <summary>Cells of the lookup grids along x.</summary>
    public int GridSizeX { get; init; }

    /// <summary>Cells of the lookup grids along z.</summary>
    public int GridSizeY { get; init; }

    /// <summary>The length of a grid cell in units.</summary>
    public Fixed GridNodeSize { get; init; }

    /// <summary>The middle of the lookup grids.</summary>
    public FixedVec3 WorldOffset { get; init; }

    /// <summary>How far the ground keeps from everything solid.</summary>
    public Fixed MinAgentRadius { get; init; }

    public NavTriangle[] Triangles { get; set; } = [];
    public NavVertex[] Vertices { get; set; } = [];
    public NavBorder[] Borders { get; set; } = [];
    public NavLink[] Links { get; set; } = [];

    /// <summary>For every cell, at x + z × GridSizeX, the indexes of the triangles that reach into it.</summary>
    public int[][] TriangleGrid { get; set; } = [];

    /// <summary>For every cell, at x + z × GridSizeX, the indexes of the triangles whose centre lies in it.</summary>
    public int[][] TriangleCenterGrid { get; set; } = [];

    /// <summary>For every cell, at x + z × GridSizeX, the indexes of the borders that reach into it.</summary>
    public int[][] BorderGrid { get; set; } = [];

    /// <summary>True for a mesh that is not filled yet; every query then finds nothing.</summary>
    public bool IsEmpty => Vertices.Length == 0;

    /// <summary>The column of the grids that a place lies in; -1 and GridSizeX stand for everything outside.</summary>
    internal int Column(Fixed x) => Cell(x - WorldOffset.X, GridSizeX);

    /// <summary>The row of the grids that a place lies in; -1 and GridSizeY stand for everything outside.</summary>
    internal int Row(Fixed z) => Cell(z - WorldOffset.Z, GridSizeY);

    private int Cell(Fixed fromMiddle, int size)
    {
        var fromEdge = fromMiddle + GridNodeSize * size / 2;
        return fromEdge < 0 ? -1 : (int)Fixed.Min(fromEdge / GridNodeSize, size);
    }
}
