using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// All requested modules are loaded and placed.
public sealed class MapLoadedSignal : KelSignal<ProceduralMap>;

/// Loads and unloads module scenes and places them end to end, as the simulation does.
public sealed class ModuleLoaderModel
{
    [Inject] private readonly MapLoadedSignal mapLoadedSignal = null!;
    [Inject] private readonly MapLoadingFailedSignal mapLoadingFailedSignal = null!;
    [Inject] private readonly ModulesAdditionalDataConfig modulesAdditionalDataConfig = null!;
    [Inject] private readonly MapLoadingSupervisor mapLoadingSupervisor = null!;
    [Inject] private readonly Game game = null!;

    private ProceduralMap? proceduralMap;
    private IReadOnlyList<int> lastModulesToLoad = [];

    /// With nothing to load, the map is ready at once.
    public void LoadModulesAsync(IReadOnlyList<int> indices)
    {
        var map = proceduralMap ??= new ProceduralMap([.. game.MapRecipe!.Select(Describe)]);
        lastModulesToLoad = indices;
        foreach (var index in indices)
        {
            if (!map.Modules[index].IsLoaded)
                Load(map, index);
        }
        FinishWhenLoaded(map);
    }

    public void UnloadModulesAsync(IReadOnlyList<int> indices)
    {
        foreach (var index in indices)
        {
            if (proceduralMap?.Modules[index] is not { } module)
                continue;
            module.ModuleComponent = null;
            module.SceneInstance?.Release();
            module.SceneInstance = null;
            AppLog.Log($"Start unloading module. index:{index} AssetGUID:{game.MapRecipe![index]}", LogTag.Level);
        }
    }

    private ProceduralMapModule Describe(string reference)
    {
        var data = modulesAdditionalDataConfig.GetModuleData(reference)
            ?? throw new InvalidOperationException($"There is no module '{reference}'.");
        return new ProceduralMapModule { ModuleName = data.ModuleName, MapAsset = data.MapAsset };
    }

    private void Load(ProceduralMap map, int index)
    {
        var scene = Show.Scenes.LoadModule(ChainPlace.In(game.MapRecipe!, index).ToString());
        AppLog.Log($"Start loading module. AssetGUID:{scene.Name}", LogTag.Level);
        scene.Completed += loaded => mapLoadingFailedSignal.Guard(() => HandleLoaded(loaded, map, index));
        scene.Gone += gone => AppLog.Log($"Asset unloaded. Status:{gone.Status} DebugName:{gone.Name}", LogTag.Level);
    }

    private void HandleLoaded(ModuleScene scene, ProceduralMap map, int index)
    {
        AppLog.Log($"Asset loaded. Status:{scene.Status} DebugName:{scene.Name} index:{index}", LogTag.Level);
        // The module was dropped meanwhile, or requested again and that load finished first.
        if (!mapLoadingSupervisor.Wants(index) || map.Modules[index].IsLoaded)
        {
            scene.Release();
            return;
        }
        if (scene.Root?.Get<MapModule>() is not { } module)
        {
            AppLog.LogError($"Scene is not valid. Exception: {scene.Error}", LogTag.Level);
            mapLoadingFailedSignal.Dispatch();
            return;
        }
        map.Modules[index].ModuleComponent = module;
        map.Modules[index].SceneInstance = scene;
        FinishWhenLoaded(map);
    }

    /// Only the modules of the latest request are waited for.
    private void FinishWhenLoaded(ProceduralMap map)
    {
        if (map.ModulesCount == 0 || !lastModulesToLoad.All(index => map.Modules[index].IsLoaded))
            return;
        AppLog.Log("All modules loaded correctly", LogTag.Level);
        SetModulesOnRightPlace(map);
        CreateMapData(map);
        mapLoadedSignal.Dispatch(map);
    }

    /// Puts each entrance on the previous exit and centres the chain near the origin, on the grid.
    private static void SetModulesOnRightPlace(ProceduralMap map)
    {
        var loaded = map.Modules.Where(module => module.IsLoaded).ToList();
        var place = default(IntVector3);
        foreach (var module in loaded)
        {
            var config = module.ModuleComponent!.MapModuleConfig;
            module.Offset = place - config.entranceOffset;
            place = module.Exit = module.Offset + config.exitOffset;
        }
        var back = new IntVector3(2 * (place.X >> 2), 0, 2 * (place.Z >> 2));
        foreach (var module in loaded)
        {
            module.Offset -= back;
            module.Exit -= back;
            module.ModuleComponent!.Object.Position = new Vector3(module.Offset.X, module.Offset.Y, module.Offset.Z);
        }
    }

    private static void CreateMapData(ProceduralMap map)
    {
        var data = Show.Scenes.Find<SimulationMapData>() ?? new SceneObject("SIMULATION_MAP_DATA").Add<SimulationMapData>();
        data.Refresh(map);
    }
}
