namespace Cairnfall.Sim;

/// <summary>Fills the nav mesh of a newly generated map before any path is requested.</summary>
public sealed class NavMeshValidationSystem : TickSystem, ISignalDynamicMapReloaded
{
    public override void OnInit(Frame frame) => Update(frame);

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) => Update(frame);

    public override void Update(Frame frame) => RegenerateNavMesh(frame, frame.Find<SimMap>(frame.Map), frame.Global.DynamicMapData);

    /// <summary>Leaves a mesh alone that is filled already.</summary>
    internal static void RegenerateNavMesh(Frame frame, SimMap? map, in DynamicMapData data)
    {
        if (map is not { NavMesh: { } mesh } || !IsNavMeshNotFilled(mesh))
            return;
        SimLog.Log(frame, $"NavMesh in map {map.Id} needs to be fill up.");
        NavMeshMergeTool.MargeNavMeshesIntoOne(frame, mesh, PrepareAllNavMeshFragments(frame, data));
        SimLog.Log(frame, $"NavMesh in map {map.Id} filled.");
        ValidateNavMesh(mesh);
    }

    /// <summary>Logs entries of the lookup grids that do not exist in the mesh.</summary>
    public static void ValidateNavMesh(SimNavMesh mesh)
    {
        Validate("Triangle", mesh.TriangleGrid, mesh.Triangles.Length);
        Validate("TriangleCenter", mesh.TriangleCenterGrid, mesh.Triangles.Length);
        Validate("Border", mesh.BorderGrid, mesh.Borders.Length);
    }

    private static void Validate(string what, int[][] grid, int count)
    {
        foreach (var (cell, entries) in grid.Index())
        {
            foreach (var (place, value) in entries.Index())
            {
                if (value < 0 || value >= count)
                    SimLog.LogError(
                        $"[NavMeshMergeTool] WARNING {what} out of range. GridIndex:{cell} TriangleIndex:{place} Value:{value}");
            }
        }
    }

    /// <summary>The grids are filled last, so an empty grid means an unfilled mesh.</summary>
    private static bool IsNavMeshNotFilled(SimNavMesh mesh) => mesh.TriangleGrid.Length == 0;

    private static List<NavMeshFragment> PrepareAllNavMeshFragments(Frame frame, in DynamicMapData data)
    {
        var fragments = new List<NavMeshFragment>();
        foreach (var module in frame.JexResolveList(data.modules))
        {
            if (module.GetModuleMap(frame).NavMesh is { } mesh)
                fragments.Add(new NavMeshFragment(mesh, module.offset, module.GetModuleConfig(frame)));
        }
        return fragments;
    }
}
