namespace Cairnfall.Sim;

/// The nav mesh of one module and its offset on the merged map.
internal sealed record NavMeshFragment(SimNavMesh Mesh, IntVector3 Offset, MapModuleConfig Module);

/// Merges the nav meshes of neighbouring modules. Each module's indexes are shifted by the counts of the modules before it.
internal static class NavMeshMergeTool
{
    /// How far off the mesh the end of a link may lie, in units.
    private static readonly Fixed SnapRadius = 3;

    private readonly record struct Starts(int Triangles, int Vertices, int Borders, int Links);

    public static void MargeNavMeshesIntoOne(SimNavMesh merged, List<NavMeshFragment> fragments)
    {
        var triangles = new List<NavTriangle>();
        var vertices = new List<NavVertex>();
        var borders = new List<NavBorder>();
        var links = new List<NavLink>();
        var starts = new List<int>();
        foreach (var fragment in fragments)
        {
            var start = new Starts(triangles.Count, vertices.Count, borders.Count, links.Count);
            var offset = fragment.Offset.ToFixedVec3;
            var region = NavMeshHelper.GetMaskByModuleType(fragment.Module.moduleTypeEnum);
            starts.Add(start.Triangles);
            triangles.AddRange(fragment.Mesh.Triangles.Select(triangle => Moved(triangle, offset, region, start)));
            vertices.AddRange(fragment.Mesh.Vertices.Select(
                vertex => new NavVertex(vertex.Point + offset, Counted(vertex.Borders, start.Borders))));
            borders.AddRange(fragment.Mesh.Borders.Select(
                border => border with { Start = border.Start + offset, End = border.End + offset }));
            links.AddRange(fragment.Mesh.Links.Select(link => link with
            {
                Start = link.Start + offset, End = link.End + offset, Triangle = link.Triangle + start.Triangles,
            }));
        }
        merged.Triangles = [.. triangles];
        merged.Vertices = [.. vertices];
        merged.Borders = [.. borders];
        merged.Links = [.. links];
        for (var next = 1; next < fragments.Count; next++)
            AddBiDirectionalLink(merged, (fragments[next - 1], starts[next - 1]), (fragments[next], starts[next]));
        merged.FillGrids();
    }

    private static NavTriangle Moved(NavTriangle triangle, FixedVec3 offset, long region, Starts start)
    {
        triangle.A += start.Vertices;
        triangle.B += start.Vertices;
        triangle.C += start.Vertices;
        triangle.Center += offset;
        triangle.Portals = [.. triangle.Portals.Select(portal =>
            new NavPortal(portal.Left + start.Vertices, portal.Right + start.Vertices, portal.Neighbour + start.Triangles))];
        triangle.Links = Counted(triangle.Links, start.Links);
        triangle.Borders = Counted(triangle.Borders, start.Borders);
        triangle.RegionMask = region;
        return triangle;
    }

    private static int[] Counted(int[] indexes, int start) => [.. indexes.Select(index => start + index)];

    /// Links two modules through their doorway, a little beside its middle.
    private static void AddBiDirectionalLink(
        SimNavMesh merged, (NavMeshFragment Fragment, int Start) near, (NavMeshFragment Fragment, int Start) far)
    {
        var beforeExit = near.Fragment.Module.moduleTypeEnum is ModuleTypeEnum.Start or ModuleTypeEnum.Rune ? 0 : -4;
        var behindEntrance = far.Fragment.Module.moduleTypeEnum == ModuleTypeEnum.Rune ? -2 : 2;
        if (TryFind(near, near.Fragment.Module.exitOffset, beforeExit, out var exit)
            && TryFind(far, far.Fragment.Module.entranceOffset, behindEntrance, out var entrance))
        {
            AddOneDirectionLink(merged, exit, entrance);
            AddOneDirectionLink(merged, entrance, exit);
        }
        else
            SimLog.LogError($"No way joins {near.Fragment.Module} and {far.Fragment.Module}.");
    }

    /// Searches only the module's own triangles, because the neighbour's may be nearer.
    private static bool TryFind(
        (NavMeshFragment Fragment, int Start) at, IntVector3 doorway, int along, out (FixedVec3 Point, int Triangle) end)
    {
        var isFound = at.Fragment.Mesh.TryGetClosest(
            (doorway + new IntVector3(1, 0, along)).ToFixedVec3, SnapRadius, NavRegions.All, out var point, out var triangle);
        end = (point + at.Fragment.Offset, triangle + at.Start);
        return isFound;
    }

    private static void AddOneDirectionLink(SimNavMesh merged, (FixedVec3 Point, int Triangle) from, (FixedVec3 Point, int Triangle) to)
    {
        merged.Triangles[from.Triangle].Links = [merged.Links.Length];
        merged.Links = [.. merged.Links, new NavLink(from.Point, to.Point, to.Triangle, NavLink.NoOverride, 0, "GO")];
    }
}
