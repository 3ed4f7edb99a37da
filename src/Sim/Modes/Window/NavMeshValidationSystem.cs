namespace Cairnfall.Sim;

/// Fills the walkable ground of a map that was just put together, before anybody asks for a way.
public sealed class NavMeshValidationSystem : TickSystem, ISignalDynamicMapReloaded
{
    public override void OnInit(Frame frame) => Update(frame);

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) => Update(frame);

    public override void Update(Frame frame)
    {
        if (frame.Find<SimMap>(frame.Map) is not { NavMesh: { } mesh } || !IsNavMeshNotFilled(mesh))
            return;
        SimLog.Log(frame, $"NavMesh in map {frame.Map} needs to be fill up.");
        NavMeshMergeTool.MargeNavMeshesIntoOne(mesh, PrepareAllNavMeshFragments(frame, frame.Global.DynamicMapData));
        SimLog.Log(frame, $"NavMesh in map {frame.Map} filled.");
    }

    /// Its grids are written last.
    private static bool IsNavMeshNotFilled(SimNavMesh mesh) => mesh.TriangleGrid.Length == 0;

    private static List<NavMeshFragment> PrepareAllNavMeshFragments(Frame frame, in DynamicMapData data)
    {
        var fragments = new List<NavMeshFragment>();
        foreach (var module in frame.JexResolveList(data.modules))
            fragments.Add(new NavMeshFragment(module.GetModuleMap(frame).NavMesh!, module.offset, module.GetModuleConfig(frame)));
        return fragments;
    }
}
