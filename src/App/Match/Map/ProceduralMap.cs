using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>The view side of the running match's map: one entry for each module of the recipe, loaded or not.</summary>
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

    /// <summary>Null while the module is not loaded.</summary>
    public MapModule? ModuleComponent { get; set; }
    public ModuleScene? SceneInstance { get; set; }

    /// <summary>The world position of the module's origin; null while the match does not need the module.</summary>
    public IntVector3? Offset { get; set; }

    public bool IsLoaded => ModuleComponent is not null;
}

/// <summary>The behaviour on the root of every module scene.</summary>
public sealed class MapModule : Behaviour
{
    public required MapModuleConfig MapModuleConfig { get; init; }

    /// <summary>The views of the module's map entities, in the order of its file.</summary>
    public required EntitySceneView?[] MapEntityReferences { get; init; }

    /// <summary>Creates the view at an index of MapEntityReferences again.</summary>
    public required Func<int, EntitySceneView?> CreateView { get; init; }
}
