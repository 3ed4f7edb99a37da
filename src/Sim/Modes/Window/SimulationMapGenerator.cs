namespace Cairnfall.Sim;

/// <summary>Puts the loaded modules together into one map.</summary>
public static class SimulationMapGenerator
{
    private const string MergedNavMesh = "MERGED_NAVIGATION_MESH";

    /// <summary>Half extents of the wall that closes a doorway: wider than the doorway's 4 units, and as high as a module's edge.</summary>
    private static readonly FixedVec3 ClosingWall = new(3, 2, 1);

    /// <summary>The same window always gives the same map, so the result is cached across rollbacks. Its nav mesh is still empty.</summary>
    public static SimMap Generate(Frame frame, in DynamicMapData data)
    {
        var path = $"maps/loaded/{data.from}-{data.to}";
        if (frame.Match.Assets.Find<SimMap>(path) is { } known)
            return known;
        var modules = frame.JexResolveList(data.modules);
        SimLog.Log(frame, "Start map generation...");
        var map = CopyMap(modules[0].GetModuleMap(frame));
        MergeModulesInToOneMap(frame, map, modules);
        AddOneNavMesh(frame, map, modules);
        CloseDoorway(map, modules[modules.Count - 1].exitPosition, outward: 1);
        if (data.from > 0)
            CloseDoorway(map, modules[0].offset + modules[0].GetModuleConfig(frame).entranceOffset, outward: -1);
        frame.Match.Assets.Add(map, path);
        SimLog.Log(frame, $"Added NavMesh {map.NavMesh?.Name} to map. \nMapRef: {map.Id}");
        SimLog.Log(frame, $"Map ready: {map}");
        return map;
    }

    /// <summary>All modules share one grid.</summary>
    private static SimMap CopyMap(SimMap first) =>
        new() { GridSizeX = first.GridSizeX, GridSizeY = first.GridSizeY, GridNodeSize = first.GridNodeSize };

    private static void MergeModulesInToOneMap(Frame frame, SimMap map, FrameList<DynamicMapModuleData> modules)
    {
        foreach (var module in modules)
        {
            AddStaticColliders3D(frame, map, module);
            AddPrototypes(frame, map, module);
        }
    }

    private static void AddStaticColliders3D(Frame frame, SimMap map, in DynamicMapModuleData module)
    {
        foreach (var collider in module.GetModuleMap(frame).Colliders)
            map.Colliders.Add(collider.MovedBy(module.offset.ToFixedVec3));
    }

    /// <summary>The merged map gets copies, because one module may stand twice in a window.</summary>
    private static void AddPrototypes(Frame frame, SimMap map, in DynamicMapModuleData module)
    {
        var places = module.GetModuleConfig(frame).prototypesOriginalPosition;
        foreach (var (place, template) in module.GetModuleMap(frame).Templates.Index())
        {
            var rotation = template.Find<SimTransform_Prototype>()!.Rotation;
            map.Templates.Add(template.With(
                new SimTransform_Prototype { Position = places[place] + module.offset.ToFixedVec3, Rotation = rotation },
                new MapEntity_Prototype { moduleIndex = module.globalModuleIndex, place = place }));
        }
    }

    /// <summary>The merged mesh takes its settings from the first module that has a mesh.</summary>
    private static void AddOneNavMesh(Frame frame, SimMap map, FrameList<DynamicMapModuleData> modules)
    {
        for (var index = 0; index < modules.Count; index++)
        {
            if (modules[index].GetModuleMap(frame).NavMesh is { } mesh)
                map.NavMesh ??= CreateNewNavMesh(mesh);
            else
                SimLog.LogError($"Missing NavMesh in {index} module GUID:'{modules[index].mapAssetRef}'.");
        }
    }

    private static SimNavMesh CreateNewNavMesh(SimNavMesh first) => new()
    {
        Name = MergedNavMesh,
        GridSizeX = first.GridSizeX,
        GridSizeY = first.GridSizeY,
        GridNodeSize = first.GridNodeSize,
        WorldOffset = first.WorldOffset,
        MinAgentRadius = first.MinAgentRadius,
    };

    /// <summary>No ground lies beyond a window's outer doorways. The wall stands just outside, on a layer that also stops jumps.</summary>
    private static void CloseDoorway(SimMap map, IntVector3 doorway, int outward)
    {
        var middle = doorway.ToFixedVec3 + new FixedVec3(0, ClosingWall.Y, outward * ClosingWall.Z);
        map.Colliders.Add(new StaticCollider(SimShape.Box(ClosingWall), middle, GameLayers.Table.IndexOf("BlocksAll")));
    }
}
