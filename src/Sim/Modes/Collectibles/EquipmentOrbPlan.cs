using Source = Cairnfall.Sim.EquipmentDropSourceType;

namespace Cairnfall.Sim;

/// <summary>Decides at the start of a match how many equipment orbs it may drop, from which sources and with which chance.</summary>
internal static class EquipmentOrbPlan
{
    /// <summary>In percent, at each source.</summary>
    private const int MoreLootChance = 80, EndlessRunChance = 25;

    public static DropEquipmentOrbSingleton Decide(Frame frame)
    {
        var config = frame.Find(frame.GlobalGameConfig.equipmentDropConfig)!;
        if (frame.RuntimeConfig.GameStage < config.gamesWithoutItems)
            return Special(frame, "Special treatment in tutorial mode :)", default);
        if (frame.Global.currentWorldPerk == WorldPerkId.MoreLoot)
        {
            var count = frame.GetWorldPerkConfig(WorldPerkId.MoreLoot)!.parameters.At(1)[ParameterType.Count];
            return Special(frame, "MORE LOOT WORLD PERK!", Plan(MoreLootChance, count * config.maxItemsPerStage, Source.All));
        }
        if (frame.RuntimeConfig.CurrentGameMode == GameModeId.InfiniteRoguelikeMode)
            return Special(frame, "Special treatment in infinite mode :)", Plan(EndlessRunChance, config.maxItemsPerStage, Source.All));
        if (frame.Rng.NextFixed(0, 100) < config.chanceForItem)
            return DrawOneSource(frame, config);
        SimLog.Log(frame, "No equipment orb drop this time");
        return default;
    }

    public static Source SourceOf(DummyObjectId dummy) => dummy switch
    {
        DummyObjectId.LuxuryChest => Source.LuxuryChest,
        DummyObjectId.Dummy => Source.Dummy,
        _ => Source.None,
    };

    private static DropEquipmentOrbSingleton Plan(Fixed chance, Fixed most, Source sources) =>
        new() { dropChance = chance, maxEquipmentDrops = most, typeToDrop = sources };

    private static DropEquipmentOrbSingleton Special(Frame frame, string why, DropEquipmentOrbSingleton plan)
    {
        SimLog.Log(frame, $"{why} Equipment orb chance is {plan.dropChance} with max items {plan.maxEquipmentDrops}");
        return plan;
    }

    /// <summary>One type of source is drawn; its sources on the map share the 100 percent.</summary>
    private static DropEquipmentOrbSingleton DrawOneSource(Frame frame, EquipmentDropConfig config)
    {
        var sources = frame.RuntimeConfig.proceduralMap.modules.SelectMany(module => SourcesIn(frame, module)).ToList();
        var possible = sources.Where(source => source != Source.None).Distinct().ToList();
        SimLog.Log(frame, "Equipment orb random possible types: ");
        foreach (var source in possible)
            SimLog.Log(frame, $"    Equipment orb possible type: {source}");
        var randomizer = new WeightedRandomizer<Source>();
        config.AddSourcesToRandomizer(randomizer, possible);
        var drawn = randomizer.Next(frame, removeItem: false);
        return drawn == Source.None ? default : Plan((Fixed)100 / sources.Count(source => source == drawn), config.maxItemsPerStage, drawn);
    }

    private static IEnumerable<Source> SourcesIn(Frame frame, SimulationMapModule module)
    {
        var config = module.GetModuleConfig(frame);
        var dummies = module.GetModuleMap(frame).Templates.Select(template => template.Find<DummyObject_Prototype>());
        var enemies =
            from spawner in config.GetInitialEnemySpawnPoints(frame).Concat(config.GetEnemyWaveSpawners(frame))
            from entry in spawner.spawnWaves
            from kind in entry.types
            select SourceOf(kind);
        return dummies.OfType<DummyObject_Prototype>().Select(dummy => SourceOf(dummy.dummyObjectId)).Concat(enemies);
    }

    private static Source SourceOf(SimEnemySpawnType enemy) => enemy switch
    {
        { id: NpcId.FrogBoss or NpcId.TrollBoss or NpcId.FrogBossContainer } => Source.Boss,
        _ when enemy.isChampion => Source.Champion,
        _ => Source.None,
    };
}
