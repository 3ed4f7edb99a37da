namespace Cairnfall.Engine;

internal sealed class NavMeshDraft
{
    /// <summary>All modules share one grid, so that their meshes can be joined: 200 × 200 units around the origin.</summary>
    private const int GridSize = 100;

    private sealed record Triangle3(int A, int B, int C, List<NavPortal> Portals, List<int> Borders);

    private readonly List<Triangle3> triangles = [];
    private readonly List<FixedVec3> points = [];
    private readonly List<List<int>> bordersOf = [];
    private readonly List<NavBorder> borders = [];
    private readonly Dictionary<FixedVec3, int> known = [];

    /// <summary>Adds a triangle by its corners, counter-clockwise, and returns its index.</summary>
    public int Triangle(FixedVec3 a, FixedVec3 b, FixedVec3 c)
    {
        triangles.Add(new Triangle3(Vertex(a), Vertex(b), Vertex(c), [], []));
        return triangles.Count - 1;
    }

    /// <summary>Connects two triangles; left and right are as seen when leaving the first.</summary>
    public void Portal(int from, int to, FixedVec3 left, FixedVec3 right)
    {
        triangles[from].Portals.Add(new NavPortal(Vertex(left), Vertex(right), to));
        triangles[to].Portals.Add(new NavPortal(Vertex(right), Vertex(left), from));
    }

    /// <summary>Adds an edge at an obstacle, from start to end with the triangle to the left.</summary>
    public void Border(int triangle, FixedVec3 start, FixedVec3 end)
    {
        var along = (end - start).Normalized;
        triangles[triangle].Borders.Add(borders.Count);
        bordersOf[Vertex(start)].Add(borders.Count);
        bordersOf[Vertex(end)].Add(borders.Count);
        borders.Add(new NavBorder(start, end, new FixedVec3(-along.Z, 0, along.X), NavRegions.All, 0));
    }

    public SimNavMesh Finish(Fixed clearance)
    {
        var mesh = new SimNavMesh
        {
            GridSizeX = GridSize,
            GridSizeY = GridSize,
            GridNodeSize = NavCell.Size,
            MinAgentRadius = clearance,
            Triangles = [.. triangles.Select(Finished)],
            Vertices = [.. points.Select((point, i) => new NavVertex(point, [.. bordersOf[i]]))],
            Borders = [.. borders],
        };
        mesh.FillGrids();
        return mesh;
    }

    private NavTriangle Finished(Triangle3 draft) => new()
    {
        A = draft.A,
        B = draft.B,
        C = draft.C,
        Center = (points[draft.A] + points[draft.B] + points[draft.C]) / 3,
        Normal = FixedVec3.Up,
        Portals = [.. draft.Portals],
        Links = [],
        Borders = [.. draft.Borders],
        RegionMask = NavRegions.All,
        Cost = 1,
    };

    private int Vertex(FixedVec3 point)
    {
        if (known.TryGetValue(point, out var index))
            return index;
        known.Add(point, points.Count);
        points.Add(point);
        bordersOf.Add([]);
        return points.Count - 1;
    }
}
