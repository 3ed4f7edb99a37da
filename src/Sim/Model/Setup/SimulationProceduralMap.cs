/*
 * Holds the ordered modules of a match as names and map ids, and resolves an id through the frame,
 * first to the map and then to the map's module config.
 */
namespace Cairnfall.Sim;

/// <summary>The modules of the match from start to end.</summary>
public sealed class SimulationProceduralMap(params SimulationMapModule[] modules)
{
    public SimulationMapModule[] modules = modules;

    public int ModulesCount => modules.Length;
}

public struct SimulationMapModule(string? moduleName, AssetId mapAssetRef)
{
    public string? moduleName = moduleName;
    public AssetId mapAssetRef = mapAssetRef;

    /// <summary>
    /// The config must have a plan, since the name is taken from it.
    /// </summary>
    public SimulationMapModule(MapModuleConfig module) : this(module.Plan!.Name, module.Map) { }

    /// <summary>
    /// Expects an id that names a map; RuntimeConfigCheck tests this for received configurations.
    /// </summary>
    public readonly SimMap GetModuleMap(Frame frame) => frame.Find<SimMap>(mapAssetRef)!;
    public readonly MapModuleConfig GetModuleConfig(Frame frame) => frame.Find<MapModuleConfig>(GetModuleMap(frame).ModuleConfig)!;
}
