namespace Cairnfall.Sim;

/// Puts the loaded modules together into one map.
public static class SimulationMapGenerator
{
    private const string MergedNavMesh = "MERGED_NAVIGATION_MESH";

    /// Half the sides of the wall that closes a doorway: wider than the doorway's 4 units, and as high as a module's edge.
    private static readonly FixedVec3 ClosingWall = new(3, 2, 1);

    /// The same window always gives the same map, so the result is cached across rollbacks. Its nav mesh is still empty.
    public static SimMap Generate(Frame frame, in DynamicMapData data)
    {
        var path = $"maps/loaded/{data.from}-{data.to}";
        if (frame.Match.Assets.Find<SimMap>(path) is { } known)
            return known;
        var modules = frame.JexResolveList(data.modules);
        SimLog.Log(frame, "Start map generation...");
        var map = CreateNewMap(modules[0].GetModuleMap(frame));
        foreach (var module in modules)
            MergeModuleInToMap(frame, map, module);
        CloseDoorway(map, modules[modules.Count - 1].exitPosition, outward: 1);
        if (data.from > 0)
            CloseDoorway(map, modules[0].offset + modules[0].GetModuleConfig(frame).entranceOffset, outward: -1);
        frame.Match.Assets.Add(map, path);
        SimLog.Log(frame, $"Map ready: {map}");
        return map;
    }

    /// All modules share one grid.
    private static SimMap CreateNewMap(SimMap first) => new()
    {
        GridSizeX = first.GridSizeX,
        GridSizeY = first.GridSizeY,
        GridNodeSize = first.GridNodeSize,
        NavMesh = new SimNavMesh
        {
            Name = MergedNavMesh,
            GridSizeX = first.NavMesh!.GridSizeX,
            GridSizeY = first.NavMesh.GridSizeY,
            GridNodeSize = first.NavMesh.GridNodeSize,
            WorldOffset = first.NavMesh.WorldOffset,
            MinAgentRadius = first.NavMesh.MinAgentRadius,
        },
    };

    /// There is no ground beyond the outer doorways of a window. The wall stands just outside, on the layer that also stops jumps.
    private static void CloseDoorway(SimMap map, IntVector3 doorway, int outward)
    {
        var middle = doorway.ToFixedVec3 + new FixedVec3(0, ClosingWall.Y, outward * ClosingWall.Z);
        map.Colliders.Add(new StaticCollider(SimShape.Box(ClosingWall), middle, GameLayers.Table.IndexOf("BlocksAll")));
    }

    private static void MergeModuleInToMap(Frame frame, SimMap map, in DynamicMapModuleData module)
    {
        var offset = module.offset.ToFixedVec3;
        var drawn = module.GetModuleMap(frame);
        var places = module.GetModuleConfig(frame).prototypesOriginalPosition;
        foreach (var collider in drawn.Colliders)
            map.Colliders.Add(collider.MovedBy(offset));
        foreach (var (place, template) in drawn.Templates.Index())
        {
            var rotation = template.Find<SimTransform_Prototype>()!.Rotation;
            map.Templates.Add(template.With(
                new SimTransform_Prototype { Position = places[place] + offset, Rotation = rotation },
                new MapEntity_Prototype { moduleIndex = module.globalModuleIndex, place = place }));
        }
    }
}
