namespace Cairnfall.Sim;

/// <summary>Loads the first modules of the map, before any other rule looks at it.</summary>
public sealed class MapInitializationSystem : SignalOnlySystem
{
    public override void OnInit(Frame frame)
    {
        DynamicMapHelpers.LoadNewMap(frame, DynamicMapHelpers.GetModulesThatShouldBeLoaded(frame));
        frame.DisableSystem<MapInitializationSystem>();
        frame.Global.reloadMapDelayTimer.SetTimer(frame.GetMapLoaderConfig().mapRealodDelay);
        for (var module = 1; module < frame.RuntimeConfig.proceduralMap.ModulesCount; module++)
            Prepare(frame, DynamicMapHelpers.GetWindowAround(frame, module));
    }

    /// <summary>
    /// PERF: merging a window takes longer than a tick may, so all windows are merged while the match loads.
    /// They stay among the match's assets, where a rollback or a frame received from a partner finds them too.
    /// </summary>
    private static void Prepare(Frame frame, (int From, int To) window)
    {
        var data = new DynamicMapData(frame, window);
        var map = SimulationMapGenerator.Generate(frame, data);
        NavMeshValidationSystem.RegenerateNavMesh(frame, map, data);
        map.PrepareQueries();
        data.FreeMemory(frame);
    }
}
