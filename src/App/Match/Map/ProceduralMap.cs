using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// The view side of the running match's map: one entry for each module of the recipe, loaded or not.
public sealed class ProceduralMap(ProceduralMapModule[] modules)
{
    public ProceduralMapModule[] Modules => modules;
    public int ModulesCount => modules.Length;

    public SimulationProceduralMap ToSimulationVersion()
        => new([.. modules.Select(module => new SimulationMapModule(module.ModuleName, module.MapAsset))]);
}

public sealed class ProceduralMapModule
{
    public required string ModuleName { get; init; }
    public required AssetId<SimMap> MapAsset { get; init; }
    public required MapModuleConfig Config { get; init; }

    /// Null while the module is not loaded.
    public MapModule? ModuleComponent { get; set; }
    public ModuleScene? SceneInstance { get; set; }

    /// The world position of the module's origin; null while the module is outside the window.
    public IntVector3? Offset { get; set; }

    public bool IsLoaded => ModuleComponent is not null;
}

/// The behaviour on the root of every module scene.
public sealed class MapModule : Behaviour
{
    public required MapModuleConfig MapModuleConfig { get; init; }

    /// The views of the module's map entities, in the order of its file.
    public required EntitySceneView?[] MapEntityReferences { get; init; }

    /// Creates the view for a place in that order again.
    public required Func<int, EntitySceneView?> CreateView { get; init; }
}
