/*
 * Judges a received match configuration field by field against fixed limits and the local assets.
 * FindFault resolves the settings asset first, since the other lookups start from it, and then
 * runs a chain of checks that ends at the first fault. The difficulty, the perks and the modules
 * have helpers of their own, while bots go through HeroSetupCheck. Nothing is changed or repaired:
 * the caller gets a text or null.
 */
namespace Cairnfall.Sim;

/// <summary>Checks a configuration that came from another machine. A configuration that passes makes no tick throw or stall.</summary>
public static class RuntimeConfigCheck
{
    // All limits are several times what the game's own content uses.
    private const int MostModules = 40, MostListEntries = 128, MostPlayers = 2, MostBots = 1;
    /// <summary>
    /// The base level may be 1 to 50. A step per module cannot be negative, but the variation may
    /// lower a level by up to 10 as well as raise it.
    /// </summary>
    private const int HighestBaseLevel = 50, LargestLevelStep = 2, LargestLevelSpread = 10;
    private const int HeaviestWeight = 10_000;

    /// <summary>In seconds.</summary>
    private const int LongestJoinDelay = 30;

    /// <summary>The first fault, as the field's name and the reason; null when the configuration is sound.</summary>
    public static string? FindFault(RuntimeConfig config, AssetDatabase assets)
    {
        if (assets.Find<SimulationConfig>(config.SimulationConfig) is not { } settings)
            return $"SimulationConfig: {config.SimulationConfig} is no such asset";
        // Only the settings id comes from the configuration. What the settings refer to is local
        // content, which is expected to exist.
        var game = assets.Find(settings.globalGameConfig)!;
        // Each check gives null when it finds nothing, and ?? moves on only then. A
        // targetPlayerCount of 3 exceeds MostPlayers, so that text is returned and the map, perks
        // and bots are not looked at.
        return Fault.Unless(!config.DevVersion, "DevVersion", "the developer flag is set")
            ?? Fault.Unless(config.Map == default, "Map", "the map is made of the modules")
            ?? Fault.Undefined("CurrentGameMode", config.CurrentGameMode)
            ?? Fault.Undefined("mastersHeroId", config.mastersHeroId)
            ?? Fault.Outside("GameStage", config.GameStage, 0, int.MaxValue)
            ?? Fault.Outside("targetPlayerCount", config.targetPlayerCount, 1, MostPlayers)
            ?? FindFault(config.difficulty)
            ?? FindMapFault(config, assets, assets.Find(game.mapLoaderConfig)!)
            ?? Fault.InList("possibleNpcs", config.possibleNpcs, MostListEntries, kind => Fault.Undefined("kind", kind))
            ?? Fault.InList("heroPerks", config.heroPerks, MostListEntries, perk =>
                FindPerkFault(perk.PerkId, assets.Find(game.allHeroPerksCollection)!.GetHeroPerkById(perk.PerkId) != null, perk.Weight))
            ?? Fault.InList("worldPerks", config.worldPerks, MostListEntries, perk =>
                FindPerkFault(perk.PerkId, assets.Find(game.allWorldPerksCollection)!.GetWorldPerkById(perk.PerkId) != null, perk.Weight))
            ?? Fault.InList("bots", config.bots, MostBots, bot => HeroSetupCheck.FindFault(bot, assets, game)
                ?? HeroSetupCheck.FindEquipmentFault(bot) ?? Fault.Outside("joinDelay", bot.joinDelay, 0, LongestJoinDelay))
            ?? Fault.InList("bossUnfoldDatas", config.bossUnfoldDatas, MostListEntries, boss =>
                Fault.Undefined("bossId", boss.bossId) ?? Fault.Outside("currentUnfold", boss.currentUnfold, 0, Fixed.UsableMax));
    }

    private static string? FindFault(Difficulty difficulty) =>
        Fault.Outside("difficulty.baseLevel", difficulty.baseLevel, 1, HighestBaseLevel)
        ?? Fault.Outside("difficulty.increasePerModuleMin", difficulty.increasePerModuleMin, 0, LargestLevelStep)
        ?? Fault.Outside("difficulty.increasePerModuleMax", difficulty.increasePerModuleMax, 0, LargestLevelStep)
        ?? Fault.Outside("difficulty.variationMin", difficulty.variationMin, -LargestLevelSpread, LargestLevelSpread)
        ?? Fault.Outside("difficulty.variationMax", difficulty.variationMax, -LargestLevelSpread, LargestLevelSpread)
        ?? Fault.Outside("difficulty.increasePerPlayer", difficulty.increasePerPlayer, 0, LargestLevelSpread);

    /// <summary>
    /// Shared by hero and world perks, whose ids differ in type, so the caller does the lookup and
    /// passes the result as isKnown. A weight of 0 passes; for world perks it means that the entry
    /// does not count towards WorldPerksEnabled.
    /// </summary>
    private static string? FindPerkFault<T>(T perk, bool isKnown, Fixed weight) =>
        Fault.Unless(isKnown, "PerkId", $"{perk} is unknown") ?? Fault.Outside("Weight", weight, 0, HeaviestWeight);

    /// <summary>
    /// Works in two stages: first each module alone, then the modules as a chain. The second stage
    /// relies on what the first has established.
    /// </summary>
    private static string? FindMapFault(RuntimeConfig config, AssetDatabase assets, MapLoaderConfig loader)
    {
        const string Field = "proceduralMap.modules";
        var modules = config.proceduralMap.modules;
        // An empty list is refused here because chain[0] is read below. Each module must lead to a
        // config with a plan, and its name must equal the plan's name exactly.
        var fault = Fault.Unless(modules.Length > 0, Field, "there are none")
            ?? Fault.InList(Field, modules, MostModules, module => ConfigOf(module) is { Plan: { } plan }
                ? Fault.Unless(module.moduleName == plan.Name, "moduleName", $"the module is called {plan.Name}")
                : $"mapAssetRef: {module.mapAssetRef} is no module's map");
        // Must come before the chain is built: past this point ConfigOf gives a config for each
        // module, which the ! below depends on.
        if (fault != null)
            return fault;
        var chain = modules.Select(module => ConfigOf(module)!).ToList();
        // Heroes start in the first module, so only that one needs spawn points. The chain keeps
        // the order of the modules, so an Index of 2 is reported as proceduralMap.modules[2].
        // Without a finding, FirstOrDefault gives null.
        return Fault.Unless(chain[0].heroSpawnPoints.Count > 0, $"{Field}[0]", "heroes cannot start in this module")
            ?? ModuleChain.FindFaults(chain, config.CurrentGameMode, loader)
                .Select(found => $"{Field}[{found.Index}]: {found.Reason}").FirstOrDefault();

        // Goes from the map to the config that the map names, as GetModuleConfig does during the
        // match. An id that is no map gives null instead of throwing.
        MapModuleConfig? ConfigOf(SimulationMapModule module) =>
            assets.Find<SimMap>(module.mapAssetRef) is { } map ? assets.Find<MapModuleConfig>(map.ModuleConfig) : null;
    }
}
