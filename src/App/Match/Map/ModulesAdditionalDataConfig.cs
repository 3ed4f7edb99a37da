using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>The data of a module that is needed before its scene is loaded.</summary>
public sealed record ModuleAdditionalData(string ModuleName, string ModuleGUID, AssetId<SimMap> MapAsset, IReadOnlyList<NpcId> NpcTypes);

/// <summary>One ModuleAdditionalData for every module in the content.</summary>
public sealed class ModulesAdditionalDataConfig : AbstractConfig
{
    private Dictionary<string, ModuleAdditionalData>? modulesDict;

    public List<ModuleAdditionalData> Modules { get; init; } = [];

    private Dictionary<string, ModuleAdditionalData> ModulesDict
    {
        get
        {
            if (modulesDict is not null)
                return modulesDict;
            modulesDict = [];
            foreach (var module in Modules)
                modulesDict[module.ModuleGUID] = module;
            return modulesDict;
        }
    }

    public static ModulesAdditionalDataConfig From(AssetDatabase assets)
        => new() { Modules = [.. assets.All.OfType<MapModuleConfig>().Select(Describe)] };

    public ModuleAdditionalData? GetModuleData(string moduleGUID) => ModulesDict.GetValueOrDefault(moduleGUID);

    private static ModuleAdditionalData Describe(MapModuleConfig module)
    {
        var kinds = module.Plan!.Spawners.SelectMany(spawner => spawner.Who.Kinds).Select(kind => kind.id).Distinct();
        return new ModuleAdditionalData(module.Plan.Name, module.Path, module.Map, [.. kinds]);
    }
}
