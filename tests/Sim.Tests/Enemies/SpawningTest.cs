namespace Cairnfall.Sim.Tests.Enemies;

/// <summary>The sleepers of the practice ground: a skeleton behind the row that wakes it, and four more in the room.</summary>
public class SpawningTest
{
    private static readonly Fixed WakingRow = -18;

    [Fact]
    public void A_sleeper_stands_until_a_hero_steps_on_its_row_and_later_ones_are_awake()
    {
        using var fight = new Skirmish();
        var sleeper = Find(fight, NpcId.Skeleton);
        fight.Put(fight.Hero, 0, WakingRow - 4);
        var distance = fight.Distance(sleeper);
        fight.Wait(90);
        Assert.Equal(("Sleep", distance), (fight.StateOf(sleeper), fight.Distance(sleeper)));

        fight.Put(fight.Hero, 0, WakingRow);
        fight.WaitUntil(() => fight.Wounds > 0);
        Assert.Equal("Sleep", fight.StateOf(Find(fight, NpcId.Giant)));

        var late = fight.Do(frame => Spawn(frame, trigger: 0, EnemyOptions.Immune | EnemyOptions.IdleWithoutMovement));
        var other = fight.Do(frame => Spawn(frame, trigger: 5, EnemyOptions.Immune | EnemyOptions.IdleWithoutMovement));
        Assert.Equal((true, false), (IsAwake(fight, late), IsAwake(fight, other)));
        fight.Do(frame => frame.Signals.NpcAgression(other));
        Assert.True(IsAwake(fight, other) && fight.Frame.HasNot<NonTargetableObject>(other));
    }

    [Fact]
    public void Only_a_hero_wakes_a_sleeper_by_hitting_it()
    {
        using var fight = new Skirmish();
        var (giant, sniper) = (Find(fight, NpcId.Giant), Find(fight, NpcId.Sniper));
        fight.Hit(sniper, giant, 10);
        Assert.False(IsAwake(fight, giant));
        fight.Hit(fight.Hero, giant, 10);
        Assert.True(IsAwake(fight, giant));
        fight.WaitUntil(() => fight.StateOf(giant) == "Rest");
    }

    /// <summary>Without a level the enemy takes that of the place: 1 here.</summary>
    [Theory]
    [InlineData(null, null, 90)]
    [InlineData(3, null, 108)]
    [InlineData(null, 2, 108)]
    public void Levels_make_enemies_tougher(int? forced, int? progressive, int health)
    {
        using var fight = new Skirmish();
        var enemy = fight.Do(frame => NpcFactory.CreateNpc(
            frame, NpcId.Skeleton, false, frame.Get<SimTransform>(fight.Hero).Position, FixedQuat.Identity, default, forced, progressive));
        Assert.Equal(health, (int)fight.Frame.Get<LivingObject>(enemy).MaxHealth);
    }

    [Fact]
    public void Kinds_come_as_often_as_they_weigh()
    {
        using var fight = new Skirmish();
        Assert.Equal((0, 100), fight.Do(frame => Count(frame, 0, 1)));
        Assert.InRange(fight.Do(frame => Count(frame, 1, 3)).First, 15, 35);
        Assert.InRange(fight.Do(frame => Count(frame, 0, 0)).First, 35, 65);
        Assert.Null(fight.Do(frame => NpcSpawningSystem.GetNpcType(frame, [])));
    }

    [Fact]
    public void A_stunned_sleeper_sleeps_on()
    {
        using var fight = new Skirmish();
        var giant = Find(fight, NpcId.Giant);
        fight.Do(frame => frame.Get<AllModifiersComponent>(giant).ActivateModifier(frame, ModifierType.Stun, 1));
        fight.WaitUntil(() => fight.StateOf(giant) == "Stunned");
        fight.Wait(60);
        Assert.Equal("Sleep", fight.StateOf(giant));
    }

    private static (int First, int Second) Count(Frame frame, Fixed first, Fixed second)
    {
        List<SimEnemySpawnType> kinds = [new() { id = NpcId.Skeleton, priority = first }, new() { id = NpcId.Giant, priority = second }];
        var skeletons = Enumerable.Range(0, 100).Count(_ => NpcSpawningSystem.GetNpcType(frame, kinds)!.Value.id == NpcId.Skeleton);
        return (skeletons, 100 - skeletons);
    }

    private static EntityHandle Spawn(Frame frame, int trigger, EnemyOptions options) => NpcSpawningSystem.SpawnNpc(
        frame, new SimEnemySpawnType { id = NpcId.Skeleton, enemyOptions = options }, new(0, 0, 40), FixedQuat.Identity,
        SpawnerType.InitialSpawner, default, -1, trigger, 0);

    private static EntityHandle Find(Skirmish fight, NpcId kind)
    {
        foreach (var npc in fight.Frame.FilterAlive<Npc>())
        {
            if (fight.Frame.Find(npc.Value.npcConfig)!.npcId == kind)
                return npc.Entity;
        }
        throw new InvalidOperationException($"there is no {kind}");
    }

    private static bool IsAwake(Skirmish fight, EntityHandle enemy) =>
        fight.Frame.Get<Npc>(enemy).aggroData.isAggressive
        && !fight.Frame.Get<AllModifiersComponent>(enemy).IsModifierActive(fight.Frame, ModifierType.SteeringDisabled);
}
