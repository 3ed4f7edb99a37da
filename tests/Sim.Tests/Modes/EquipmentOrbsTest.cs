namespace Cairnfall.Sim.Tests.Modes;

public class EquipmentOrbsTest
{
    private const int FirstStageWithItems = 2;

    /// <summary>The map has a dummy, two champions, a chest and no boss.</summary>
    [Theory]
    [InlineData(1, GameModeId.WavesOfEnemiesMode, "0 from None at 0")]
    [InlineData(2, GameModeId.InfiniteRoguelikeMode, "1 from All at 25")]
    [InlineData(2, GameModeId.WavesOfEnemiesMode, "0 from None at 0; 1 from Champion at 50; 1 from LuxuryChest at 100")]
    public void A_match_decides_at_its_start_where_equipment_lies(int stage, GameModeId mode, string plans)
    {
        var drawn = Enumerable.Range(0, 40).Select(seed =>
        {
            var config = new RuntimeConfig { Seed = seed, GameStage = stage, CurrentGameMode = mode };
            using var match = new HeadlessMatch(config, "start-landing", "std-fallen-orchard", "bridge-planks", "wave-ring");
            var plan = match.Frame.GetSingleton<DropEquipmentOrbSingleton>();
            return $"{plan.maxEquipmentDrops} from {plan.typeToDrop} at {plan.dropChance}";
        });
        Assert.Equal(plans, string.Join("; ", drawn.Distinct().Order()));
    }

    /// <summary>The dummy is hit, then the chest four times, then all enemies fall; one of them is a champion.</summary>
    [Theory]
    [InlineData(EquipmentDropSourceType.All, 9, "chest chest chest champion")]
    [InlineData(EquipmentDropSourceType.All, 2, "chest chest")]
    [InlineData(EquipmentDropSourceType.Champion, 9, "champion")]
    [InlineData(EquipmentDropSourceType.Dummy, 9, "dummy")]
    [InlineData(EquipmentDropSourceType.Boss, 9, "")]
    public void Orbs_fall_from_the_chosen_sources_up_to_the_maximum(EquipmentDropSourceType sources, int most, string drops)
    {
        using var match = new HeadlessMatch(new RuntimeConfig { GameStage = FirstStageWithItems }, "start-landing", "std-saw-lane");
        match.Do(frame =>
            frame.SetSingleton(new DropEquipmentOrbSingleton { typeToDrop = sources, maxEquipmentDrops = most, dropChance = 100 }));
        var dropped = match.Hear<EventDrawEquipmentDropRarity>(drop => !match.Frame.TryGet<DummyObject>(drop.objectRef, out var thing)
            ? "champion"
            : thing.Value.dummyObjectId == DummyObjectId.Dummy ? "dummy" : "chest");
        match.Do(frame =>
        {
            foreach (var thing in frame.Each<DummyObject>())
            {
                for (var hits = thing.Value.dummyObjectId == DummyObjectId.Dummy ? 1 : 4; hits > 0; hits--)
                    new Attack(EntityHandle.None, 1, DamageType.Character).AddSingleTarget(thing.Entity).Perform(frame);
            }
            foreach (var enemy in frame.FilterAlive<Npc>())
                DeathMark.UseDeathMark(frame, enemy.Entity);
        });
        Assert.Equal(drops, string.Join(' ', dropped));
    }
}
