namespace Cairnfall.Sim.Tests.Enemies;

/// <summary>An idle hero stands in the middle of the practice room, and the test calls enemies. All are on level 1.</summary>
internal sealed class Skirmish : ScriptedMatch
{
    private readonly RuntimeConfig config;

    /// <summary>The middle of the room in the last module.</summary>
    private readonly FixedVec3 middle;

    public Skirmish(int seed = 7) : this(new() { Seed = seed }, new(0, 0, 37), HeroId.Hunter, "practice") { }

    private Skirmish(RuntimeConfig config, FixedVec3 middle, HeroId hero, params string[] modules)
    {
        this.config = config;
        this.middle = middle;
        config.GameStage = 1;
        config.proceduralMap = new([.. modules.Select(name =>
            new SimulationMapModule(GameFolder.Assets.Find<MapModuleConfig>($"modules/{name}")!))]);
        Begin(config, GameFolder.Assets);
        Hero = Do(frame => HeroFactory.CreateHero(
            frame, new() { heroId = hero, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) }));
        Do(frame => frame.Get<LivingObject>(Hero).Initialize(frame, 100_000));
        Do(frame => frame.Get<AllModifiersComponent>(Hero).DeactivateModifierManually(frame, ModifierType.DamageReductionInSafeArea));
        Put(Hero, 0, 0);
    }

    protected override SimSystem[] Rules => Counted(SystemSetup.CreateSystems(config));

    public EntityHandle Hero { get; }

    /// <summary>The hero stands in a boss room, 6 units in front of the sleeping boss, which it has beaten `victories` times.</summary>
    public static Skirmish InRoomOf(NpcId boss, int victories, int seed = 7, HeroId hero = HeroId.Hunter) => new(
        new() { Seed = seed, bossUnfoldDatas = [new(boss, victories)] }, new(-1, 0, 15), hero,
        "start-landing", boss == NpcId.TrollBoss ? "boss-troll-hall" : "boss-frog-pond");

    /// <summary>Wakes a boss as its room's gate does when it shuts.</summary>
    public void Wake(EntityHandle boss) => Do(frame => frame.Signals.NpcAgression(boss));

    /// <summary>The health that the hero has lost so far.</summary>
    public Fixed Wounds => 100_000 - Frame.Get<LivingObject>(Hero).CurrentHealth;

    /// <summary>Spawns an enemy at an offset from the middle of the room.</summary>
    public EntityHandle Call(NpcId kind, Fixed x, Fixed z, bool isChampion = false, bool isAwake = true) => Do(frame =>
        NpcFactory.CreateNpc(
            frame, kind, isChampion, PlaceAt(frame, x, z), FixedQuat.FromYaw(180), new() { isAggressive = isAwake, aggroTriggerId = -1 },
            forcedLevel: 1));

    public void Put(EntityHandle who, Fixed x, Fixed z) => Do(frame => frame.Get<SimTransform>(who).Position = PlaceAt(frame, x, z));

    public void Hit(EntityHandle aggressor, EntityHandle victim, Fixed damage) =>
        Do(frame => new Attack(aggressor, damage, DamageType.Inevitable).AddSingleTarget(victim).Perform(frame));

    public void WaitUntil(Func<bool> happens, string otherwise = "it never happens")
    {
        for (var patience = 900; !happens(); patience--)
        {
            Assert.True(patience > 0, otherwise);
            Wait(1);
        }
    }

    public string StateOf(EntityHandle enemy) => Frame.Get<StateMachineAgent>(enemy).StateName(Frame);

    /// <summary>The enemy's distance from the hero.</summary>
    public float Distance(EntityHandle enemy) =>
        FixedVec3.Distance(Frame.Get<SimTransform>(enemy).Position, Frame.Get<SimTransform>(Hero).Position).Raw / 65536f;

    /// <summary>The ticks of all events of this type, from now on.</summary>
    public List<int> HearTicks<T>() where T : EventDispatchable
    {
        var ticks = new List<int>();
        Game.Events.Subscribe<T>(ticks, _ => ticks.Add(Frame.Number));
        return ticks;
    }

    /// <summary>The living entities that have this component.</summary>
    public List<EntityHandle> All<T>() where T : unmanaged, IComponent
    {
        var all = new List<EntityHandle>();
        foreach (var found in Frame.FilterAlive<T>())
            all.Add(found.Entity);
        return all;
    }

    public FixedVec3 PlaceOf(EntityHandle entity) => Frame.Get<SimTransform>(entity).Position;

    public Fixed HealthOf(EntityHandle entity) => Frame.Get<LivingObject>(entity).CurrentHealth;

    public bool Suffers(EntityHandle entity, ModifierType modifier) =>
        Frame.Get<AllModifiersComponent>(entity).IsModifierActive(Frame, modifier);

    public void Stun(EntityHandle enemy, Fixed seconds) =>
        Do(frame => frame.Get<AllModifiersComponent>(enemy).ActivateModifier(frame, ModifierType.Stun, seconds));

    /// <summary>Kills the enemy and waits until it is back in its pool.</summary>
    public void Bury(EntityHandle enemy)
    {
        Hit(EntityHandle.None, enemy, 1_000_000);
        Assert.False(Frame.Has<DangerMarker>(enemy));
        WaitUntil(() => Frame.Get<PoolObjectComponent>(enemy).state == PoolObjectState.Available);
    }

    private FixedVec3 PlaceAt(Frame frame, Fixed x, Fixed z) =>
        middle + new FixedVec3(x, 0, z) + frame.JexResolveList(frame.Global.DynamicMapData.modules)[^1].offset;
}
