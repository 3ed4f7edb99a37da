using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// <summary>What the game offers and pays within one band of trophies. One file of content/app/tiers each.</summary>
public class TrophiesTierConfig : ConfigAsset
{
    /// <summary>Both ends are inclusive.</summary>
    public int minTrophies, maxTrophies;
    public int trophiesPerWin, trophiesPerLoose;

    // The matches.
    public Difficulty difficulty = new();
    public List<AssetId<MapModuleConfig>> mapModules = [];
    public List<GameModeId> gameModes = [];
    public List<HeroPerkId> possibleHeroPerks = [.. Enum.GetValues<HeroPerkId>().Where(perk => perk != 0)];
    public List<WorldPerkId> possibleWorldPerks = [];
    public List<NpcId> possibleNpcs = [];
    public SceneName mainEngineScene = SceneName.GameplayScene;

    /// <summary>Allows modules with enemies outside possibleNpcs; the match replaces those enemies.</summary>
    public bool allowDifferentNpcModulesAndForceChange;

    // The rotation of offered game modes. An offer lasts from the minimum up to, but not including, the maximum, in seconds.
    public List<PreferredGameModeParameters> preferredGameModeParameters = [];
    public int pickableGameModeCount;
    public int minGameModeExpirationTime, maxGameModeExpirationTime;
    public bool coopEnabled;

    /// <summary>The refill delay of the short quests, in seconds.</summary>
    public int shortQuestRefillTime;
    public List<AssetId<BaseQuestConfig>> quests6h = [], questsDaily = [];

    public int maxEnergy, energyPerRefill, energyPlayCost;
    public float energyRefillTimerMinutes;

    public bool Holds(int trophies) => trophies >= minTrophies && trophies <= maxTrophies;

    public override void Check(ContentCheck check)
    {
        if (maxTrophies < minTrophies)
            check.Refuse(nameof(maxTrophies), "is below minTrophies");
        if (gameModes.Count == 0)
            check.Refuse(nameof(gameModes), "a tier needs a game mode");
        if (energyRefillTimerMinutes <= 0)
            check.Refuse(nameof(energyRefillTimerMinutes), "must be above 0");
        if (shortQuestRefillTime <= 0)
            check.Refuse(nameof(shortQuestRefillTime), "must be above 0");
        if (energyPerRefill <= 0)
            check.Refuse(nameof(energyPerRefill), "must be above 0");
        if (maxGameModeExpirationTime < minGameModeExpirationTime)
            check.Refuse(nameof(maxGameModeExpirationTime), "is below minGameModeExpirationTime");
        // TrophyRoadModel divides by the distance between the maxima of two tiers, so it must not be 0.
        if (minTrophies >= 0 && check.Assets.All.OfType<TrophiesTierConfig>().Any(other => other != this && other.Holds(maxTrophies)))
            check.Refuse(nameof(maxTrophies), "lies in another tier");
        CheckMaps(check);
    }

    protected virtual void CheckMaps(ContentCheck check)
    {
        var modules = mapModules.ConvertAll(module => check.Assets.Find(module)!);
        foreach (var (index, module) in modules.Index())
            CheckEnemies(check, $"{nameof(mapModules)}.{index}", module);
        if (!allowDifferentNpcModulesAndForceChange)
        {
            foreach (var kind in possibleNpcs.Where(NpcKinds.IsOrdinary).Except(modules.SelectMany(KindsIn)))
                check.Refuse(nameof(possibleNpcs), $"no module of the tier casts a {kind}");
        }
        foreach (var (index, mode) in gameModes.Index())
        {
            var config = BaseGameModeConfig.Find(check.Assets, mode);
            if ((config is null ? $"there are no settings for {mode}" : config.WhyNoMap(mapModules)) is { } reason)
                check.Refuse($"{nameof(gameModes)}.{index}", reason);
        }
    }

    protected void CheckEnemies(ContentCheck check, string field, MapModuleConfig module)
    {
        if (allowDifferentNpcModulesAndForceChange)
            return;
        foreach (var kind in KindsIn(module).Except(possibleNpcs))
            check.Refuse(field, $"{module.Path} has a {kind}, which is not among the tier's possibleNpcs");
    }

    private static IEnumerable<NpcId> KindsIn(MapModuleConfig module)
        => module.Plan!.Spawners.SelectMany(spawner => spawner.Who.Kinds).Select(kind => kind.id);
}

/// <summary>The tier of one tutorial match. It is chosen by the player's stage, not by trophies, and plays a fixed map.</summary>
public sealed class TutorialTrophiesTierConfig : TrophiesTierConfig
{
    public AssetId<DefinedMapConfig> map;
    public MatchmakingModeId matchmakingModeId = MatchmakingModeId.Singleplayer;

    public override void Check(ContentCheck check)
    {
        base.Check(check);
        // The lessons wait for the map's animation of these trophies. The first match has none: the second follows at once.
        var isFirst = !check.Assets.All.OfType<TutorialTrophiesTierConfig>().Any(other => string.CompareOrdinal(other.Path, Path) < 0);
        if (!isFirst && trophiesPerWin < 1)
            check.Refuse(nameof(trophiesPerWin), "every tutorial tier but the first must pay a trophy");
    }

    protected override void CheckMaps(ContentCheck check)
    {
        if (check.Assets.Find(map) is not { } defined)
        {
            check.Refuse(nameof(map), "a tutorial tier needs a map");
            return;
        }
        if (gameModes.Exists(mode => mode != defined.gameMode))
            check.Refuse(nameof(gameModes), $"{defined.Path} is made for {defined.gameMode}");
        foreach (var module in defined.modules.Distinct())
            CheckEnemies(check, nameof(map), check.Assets.Find(module)!);
    }
}
