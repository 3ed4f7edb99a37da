using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Draws a map recipe: the start module, then the mode's fights with a bridge between every two.</summary>
public abstract class AbstractMapBuilder(GameModeId mode) : IMapBuilder
{
    private const float ReoccurrenceModifier = 1;

    [Inject] private readonly LocalPlayerSaveModel localPlayerSaveModel = null!;
    [Inject] private readonly StartOptions startOptions = null!;
    [Inject] private readonly ModulesAdditionalDataConfig modulesAdditionalDataConfig = null!;

    /// <summary>Throws if the setup allows too few modules.</summary>
    public IReadOnlyList<string> Build(GameSetup gameSetup, bool useMemory)
    {
        var memory = useMemory ? localPlayerSaveModel.ModuleMemory : null;
        var recipe = Build(gameSetup, startOptions.CreateChance(), modulesAdditionalDataConfig, memory);
        if (useMemory)
            localPlayerSaveModel.ForceSave();
        return recipe;
    }

    /// <summary>Needs no context. The draw is counted in the memory, if there is one.</summary>
    public IReadOnlyList<string> Build(GameSetup setup, Chance chance, ModulesAdditionalDataConfig modules, ModuleMemory? memory)
    {
        var config = BaseGameModeConfig.Find(AppContent.All, mode)!;
        var start = PoolOf(config.startModules, ModuleTypeEnum.Start)[0];
        var bridges = PoolOf(config.bridgeModules, ModuleTypeEnum.Rune);
        var fights = Arrange(Draw(config.Standard), config.Special is { } special ? Draw(special) : []);
        return [start, .. InjectBridgeModules(chance, fights, bridges)];

        List<string> PoolOf(List<AssetId<MapModuleConfig>> listed, ModuleTypeEnum kind)
        {
            var pool = AssetReferenceListUtils.GetIntersectCopy(SimulationAssets.PathsOf(listed), setup.ModulesReferences!);
            if (kind is not (ModuleTypeEnum.Start or ModuleTypeEnum.Rune) && !setup.AllowDifferentNpc)
                pool = FilterModulesByNpc(modules, pool, setup.PossibleNpcs);
            return pool.Count > 0 ? pool : throw new InvalidOperationException($"The setup allows no {kind} module of {mode}.");
        }

        List<string> Draw(ModuleDraw draw) => GetRandomedAssetReferences(chance, memory, draw, PoolOf(draw.Modules, draw.Kind));
    }

    /// <summary>The order of the fights: by default the special ones end the map.</summary>
    protected virtual List<string> Arrange(List<string> standard, List<string> special) => [.. standard, .. special];

    /// <summary>A setup without a list of enemies allows all. Modules without a record are left out.</summary>
    private static List<string> FilterModulesByNpc(ModulesAdditionalDataConfig modules, List<string> pool, List<NpcId>? allowed)
        => pool.FindAll(module => modules.GetModuleData(module) is { } data && (allowed is null || data.NpcTypes.All(allowed.Contains)));

    /// <summary>The bridges cycle through their pool from a random one.</summary>
    private static IEnumerable<string> InjectBridgeModules(Chance chance, List<string> fights, List<string> bridges)
    {
        var first = chance.Integer(0, bridges.Count);
        foreach (var (index, fight) in fights.Index())
        {
            if (index > 0)
                yield return bridges[(first + index - 1) % bridges.Count];
            yield return fight;
        }
    }

    private static List<string> GetRandomedAssetReferences(Chance chance, ModuleMemory? memory, ModuleDraw draw, List<string> available)
    {
        if (memory is null)
            return ModuleRandomizer.GetRandomList(chance, available, draw.Count);
        var known = memory.GetAllModulesListByType(draw.Kind);
        var pool = available.ConvertAll(name => known.Find(module => module.moduleName == name) ?? new() { moduleName = name });
        var previous = AssetReferenceListUtils.GetIntersectCopy(memory.GetPreviouslyRandomedModulesListByType(draw.Kind), available);
        var drawn = ModuleRandomizer.GetRandomList(chance, pool, previous, draw.Count, ReoccurrenceModifier);
        foreach (var module in drawn)
        {
            module.occurenceCount++;
            if (!known.Contains(module))
                known.Add(module);
        }
        memory.SetPreviouslyRandomedModulesListByType(draw.Kind, drawn);
        return drawn.ConvertAll(module => module.moduleName!);
    }
}
