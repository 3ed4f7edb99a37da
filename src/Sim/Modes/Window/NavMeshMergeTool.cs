/*
 * Builds one navigation mesh for a window of modules out of their separate meshes.
 * MargeNavMeshesIntoOne sums the array lengths, allocates the merged arrays and copies fragment
 * after fragment, adding the module's offset to positions and its array starts to indexes. Only
 * then are consecutive fragments linked, and the lookup grids filled. The fragments must come in
 * the order of the modules, since each is linked to the next in the list.
 */
namespace Cairnfall.Sim;

/// <summary>The nav mesh of one module and its offset on the merged map.</summary>
internal sealed record NavMeshFragment(SimNavMesh navMeshes, IntVector3 offset, MapModuleConfig module)
{
    /// <summary>
    /// Derived from the module's type and written to each of its triangles, replacing their own
    /// mask.
    /// </summary>
    public readonly long regionMask = NavMeshHelper.GetMaskByModuleType(module.moduleTypeEnum);
}

/// <summary>Merges the nav meshes of neighbouring modules. Each module's indexes are shifted by the counts of those before it.</summary>
internal static class NavMeshMergeTool
{
    /// <summary>How far off the mesh the end of a link may lie, in units.</summary>
    private static readonly Fixed SnapRadius = 3;

    /// <summary>Where a module's part begins in each array of the merged mesh.</summary>
    private readonly record struct ArrayOffsets(int trianglesOffset, int bordersOffset, int verticesOffset, int linksOffset)
    {
        /// <summary>
        /// Yields the starts of the next module: for meshes of 10 and 6 triangles, trianglesOffset
        /// runs 0, 10, 16. The last value is the total, which SumAllArraysLength relies on.
        /// </summary>
        public ArrayOffsets AddOffset(SimNavMesh mesh) => new(
            trianglesOffset + mesh.Triangles.Length, bordersOffset + mesh.Borders.Length,
            verticesOffset + mesh.Vertices.Length, linksOffset + mesh.Links.Length);

        public override string ToString() => $"\nbordersOffset:{bordersOffset}\nlinksOffset:{linksOffset}"
            + $"\ntrianglesOffset:{trianglesOffset}\nverticesOffset:{verticesOffset}";
    }

    /// <summary>The lookup grids are written anew from the merged triangles and borders.</summary>
    public static void MargeNavMeshesIntoOne(Frame frame, SimNavMesh merged, List<NavMeshFragment> fragments)
    {
        var lengths = SumAllArraysLength(fragments);
        CreateAllArrays(merged, lengths);
        SimLog.Log(frame, $"[NavMeshMergeTool] AllArraysLength:{lengths}");
        // Kept for the linking below, where a search in a module's own mesh returns an index that
        // counts from that module's first triangle.
        var firstTriangles = new List<int>();
        var start = default(ArrayOffsets);
        foreach (var fragment in fragments)
        {
            firstTriangles.Add(start.trianglesOffset);
            AddNavMesh(merged, fragment, start);
            start = start.AddOffset(fragment.navMeshes);
        }
        SimLog.Log(frame, $"[NavMeshMergeTool] ModulesConfigs: {string.Concat(fragments.Select(Describe))}");
        // Linking waits until all fragments are copied, because it sets Links on merged triangles,
        // which a later copy would overwrite. With fewer than two fragments nothing is linked.
        for (var next = 1; next < fragments.Count; next++)
            AddBiDirectionalLink(merged, (fragments[next - 1], firstTriangles[next - 1]), (fragments[next], firstTriangles[next]));
        // Must stay last: NavMeshValidationSystem takes a mesh with an empty TriangleGrid as
        // unfilled and skips a filled one.
        merged.FillGrids();
    }

    private static string Describe(NavMeshFragment fragment) => $"\nfragment:{fragment.offset} Guid:{fragment.module.Map}";

    private static ArrayOffsets SumAllArraysLength(List<NavMeshFragment> fragments) =>
        fragments.Aggregate(default(ArrayOffsets), (sum, fragment) => sum.AddOffset(fragment.navMeshes));

    private static void CreateAllArrays(SimNavMesh merged, ArrayOffsets lengths)
    {
        merged.Triangles = new NavTriangle[lengths.trianglesOffset];
        merged.Borders = new NavBorder[lengths.bordersOffset];
        merged.Vertices = new NavVertex[lengths.verticesOffset];
        merged.Links = new NavLink[lengths.linksOffset];
    }

    private static void AddNavMesh(SimNavMesh merged, NavMeshFragment fragment, ArrayOffsets start)
    {
        var shift = fragment.offset.ToFixedVec3;
        CopyTrianglesToMainNavMesh(merged, fragment, shift, start);
        CopyLinksToMainNavMesh(merged, fragment.navMeshes, shift, start);
        CopyVerticlesToMainNavMesh(merged, fragment.navMeshes, shift, start);
        CopyBordersToMainNavMesh(merged, fragment.navMeshes, shift, start);
    }

    private static void CopyTrianglesToMainNavMesh(SimNavMesh merged, NavMeshFragment fragment, FixedVec3 shift, ArrayOffsets start)
    {
        foreach (var (index, triangle) in fragment.navMeshes.Triangles.Index())
        {
            // The remaining fields are kept and the index arrays built anew, so the module's mesh
            // stays unchanged and can be merged into another window at another offset.
            merged.Triangles[start.trianglesOffset + index] = triangle with
            {
                A = triangle.A + start.verticesOffset,
                B = triangle.B + start.verticesOffset,
                C = triangle.C + start.verticesOffset,
                Center = triangle.Center + shift,
                Portals = [.. triangle.Portals.Select(portal => new NavPortal(
                    portal.Left + start.verticesOffset, portal.Right + start.verticesOffset, portal.Neighbour + start.trianglesOffset))],
                Links = Counted(triangle.Links, start.linksOffset),
                Borders = Counted(triangle.Borders, start.bordersOffset),
                RegionMask = fragment.regionMask,
            };
        }
    }

    private static void CopyLinksToMainNavMesh(SimNavMesh merged, SimNavMesh mesh, FixedVec3 shift, ArrayOffsets start)
    {
        foreach (var (index, link) in mesh.Links.Index())
        {
            // Triangle is the one the link leads to, so it is renumbered by the triangle start,
            // not the link start.
            merged.Links[start.linksOffset + index] =
                link with { Start = link.Start + shift, End = link.End + shift, Triangle = link.Triangle + start.trianglesOffset };
        }
    }

    private static void CopyVerticlesToMainNavMesh(SimNavMesh merged, SimNavMesh mesh, FixedVec3 shift, ArrayOffsets start)
    {
        foreach (var (index, vertex) in mesh.Vertices.Index())
            merged.Vertices[start.verticesOffset + index] = new(vertex.Point + shift, Counted(vertex.Borders, start.bordersOffset));
    }

    private static void CopyBordersToMainNavMesh(SimNavMesh merged, SimNavMesh mesh, FixedVec3 shift, ArrayOffsets start)
    {
        foreach (var (index, border) in mesh.Borders.Index())
            merged.Borders[start.bordersOffset + index] = border with { Start = border.Start + shift, End = border.End + shift };
    }

    /// <summary>
    /// Renumbers a module's indexes for the merged array: [0, 2] with start 10 becomes [10, 12],
    /// and an empty array stays empty.
    /// </summary>
    private static int[] Counted(int[] indexes, int start) => [.. indexes.Select(index => start + index)];

    /// <summary>Links two modules through their doorway, a little beside its middle.</summary>
    private static void AddBiDirectionalLink(
        SimNavMesh merged, (NavMeshFragment Fragment, int Start) near, (NavMeshFragment Fragment, int Start) far)
    {
        // Distances along z from the doorway. For an exit offset of (0, 0, 40) the search is made
        // around (1, 0, 36), or (1, 0, 40) in a Start or Rune module; for an entrance at z 0,
        // around z 2, or z -2 in a Rune module.
        var beforeExit = near.Fragment.module.moduleTypeEnum is ModuleTypeEnum.Start or ModuleTypeEnum.Rune ? 0 : -4;
        var behindEntrance = far.Fragment.module.moduleTypeEnum == ModuleTypeEnum.Rune ? -2 : 2;
        // Both ends must be found before either link is added, so a pair is joined both ways or,
        // with an error logged, not at all.
        if (TryFind(near, near.Fragment.module.exitOffset, beforeExit, out var exit)
            && TryFind(far, far.Fragment.module.entranceOffset, behindEntrance, out var entrance))
        {
            AddOneDirectionLink(merged, exit, entrance);
            AddOneDirectionLink(merged, entrance, exit);
        }
        else
            SimLog.LogError($"No way joins {near.Fragment.module} and {far.Fragment.module}.");
    }

    /// <summary>Searches only the module's own triangles, because the neighbour's may be nearer.</summary>
    private static bool TryFind(
        (NavMeshFragment Fragment, int Start) at, IntVector3 doorway, int along, out (FixedVec3 Point, int Triangle) end)
    {
        // The module's mesh is unshifted, so the search uses the doorway without the offset; the
        // hit is then moved onto the merged map and its triangle renumbered. The end is meaningful
        // only when the result is true.
        var isFound = at.Fragment.navMeshes.TryGetClosest(
            (doorway + new IntVector3(1, 0, along)).ToFixedVec3, SnapRadius, NavRegions.All, out var point, out var triangle);
        end = (point + at.Fragment.offset, triangle + at.Start);
        return isFound;
    }

    private static void AddOneDirectionLink(SimNavMesh merged, (FixedVec3 Point, int Triangle) from, (FixedVec3 Point, int Triangle) to)
    {
        // The new link's index is the present length, so it must be read before the array grows:
        // with 12 links the new one gets 12, and the opposite direction then gets 13.
        merged.Triangles[from.Triangle].Links = [merged.Links.Length];
        merged.Links = [.. merged.Links, new NavLink(from.Point, to.Point, to.Triangle, NavLink.NoOverride, 0, "GO")];
    }
}
