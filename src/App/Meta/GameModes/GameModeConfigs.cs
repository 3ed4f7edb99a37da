using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public interface IGameModeConfig
{
    IReadOnlyList<WorldPerkId> PossibleWorldPerks { get; }
    IReadOnlyList<HeroPerkId> PossibleHeroPerks { get; }
}

public readonly record struct ModuleDraw(ModuleTypeEnum Kind, List<AssetId<MapModuleConfig>> Modules, int Count);

/// <summary>A game mode's perks, by default all, and the modules that its maps are drawn from: a file of content/app/modes.</summary>
public class BaseGameModeConfig : ConfigAsset, IGameModeConfig
{
    public List<WorldPerkId> possibleWorldPerks = [.. Enum.GetValues<WorldPerkId>()];
    public List<HeroPerkId> possibleHeroPerks = [.. Enum.GetValues<HeroPerkId>()];

    /// <summary>The number of fights. With the start and the bridges, a map has twice as many modules.</summary>
    public int modulesCount;
    public List<AssetId<MapModuleConfig>> startModules = [], standardModules = [], bridgeModules = [];

    public IReadOnlyList<WorldPerkId> PossibleWorldPerks => possibleWorldPerks;
    public IReadOnlyList<HeroPerkId> PossibleHeroPerks => possibleHeroPerks;

    public virtual GameModeId Mode => GameModeId.None;

    /// <summary>The standard modules: all fights but the special ones.</summary>
    public ModuleDraw Standard => new(ModuleTypeEnum.Standard, standardModules, modulesCount - (Special?.Count ?? 0));

    /// <summary>The fights that only this mode has; null if there are none.</summary>
    public virtual ModuleDraw? Special => null;

    private IEnumerable<ModuleDraw> Needs => new ModuleDraw?[]
    {
        new(ModuleTypeEnum.Start, startModules, 1), new(ModuleTypeEnum.Rune, bridgeModules, 1), Standard, Special,
    }.OfType<ModuleDraw>();

    public static BaseGameModeConfig? Find(AssetDatabase assets, GameModeId mode)
        => mode == GameModeId.None ? null : assets.All.OfType<BaseGameModeConfig>().FirstOrDefault(config => config.Mode == mode);

    /// <summary>Why no map can be drawn from these modules; null if one can.</summary>
    public string? WhyNoMap(List<AssetId<MapModuleConfig>> allowed)
    {
        foreach (var (kind, modules, count) in Needs)
        {
            if (modules.Count(allowed.Contains) is var found && found < count)
                return $"{Mode} needs {count} of the {kind} modules of {Path}, but the tier has {found}";
        }
        return null;
    }

    public override void Check(ContentCheck check)
    {
        if (Standard.Count < 1)
            check.Refuse(nameof(modulesCount), "leaves no room for a standard module");
        foreach (var (kind, modules, _) in Needs)
        {
            foreach (var module in modules.Select(module => check.Assets.Find(module)!))
            {
                var reason = module.moduleTypeEnum == kind ? module.WhyNotFor(Mode) : $"it is no {kind} module";
                if (reason is not null)
                    check.Refuse($"{module.Path}: {reason}");
            }
        }
    }
}

public sealed class BossFightGameModeConfig : BaseGameModeConfig
{
    public List<AssetId<MapModuleConfig>> bossModules = [];

    public override GameModeId Mode => GameModeId.BossFightMode;
    public override ModuleDraw? Special => new(ModuleTypeEnum.Boss, bossModules, 1);
}

public sealed class WaveFightGameModeConfig : BaseGameModeConfig
{
    public List<AssetId<MapModuleConfig>> waveModules = [];

    public override GameModeId Mode => GameModeId.WavesOfEnemiesMode;
    public override ModuleDraw? Special => new(ModuleTypeEnum.Wave, waveModules, 1);
}

public sealed class KillXEnemiesGameModeConfig : BaseGameModeConfig
{
    public override GameModeId Mode => GameModeId.KillXEnemiesMode;
}

public sealed class CaptureObjectiveGameModeConfig : BaseGameModeConfig
{
    public List<AssetId<MapModuleConfig>> captureObjectiveModules = [];

    public override GameModeId Mode => GameModeId.CaptureTheObjectiveMode;
    public override ModuleDraw? Special => new(ModuleTypeEnum.CaptureObjective, captureObjectiveModules, modulesCount / 2);

    public override void Check(ContentCheck check)
    {
        base.Check(check);
        if (modulesCount % 2 != 0)
            check.Refuse(nameof(modulesCount), "must be even: standard and capture modules alternate");
    }
}

public sealed class InfiniteRoguelikeGameModeConfig : BaseGameModeConfig
{
    public List<AssetId<MapModuleConfig>> bossModules = [];

    /// <summary>Replaces the tier's difficulty.</summary>
    public Difficulty difficulty = new();

    public override GameModeId Mode => GameModeId.InfiniteRoguelikeMode;
    public override ModuleDraw? Special => new(ModuleTypeEnum.Boss, bossModules, 1);
}
