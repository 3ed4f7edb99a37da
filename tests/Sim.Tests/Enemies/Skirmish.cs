namespace Cairnfall.Sim.Tests.Enemies;

/// An idle hero stands in the middle of the practice room, and the test calls enemies. All are on level 1.
internal sealed class Skirmish : ScriptedMatch
{
    private static readonly FixedVec3 Middle = new(0, 0, 37);

    private readonly RuntimeConfig config = new()
    {
        Seed = 7, GameStage = 1, proceduralMap = new([new(GameFolder.Assets.Find<MapModuleConfig>("modules/practice")!)]),
    };

    public Skirmish()
    {
        Begin(config, GameFolder.Assets);
        Hero = Do(frame => HeroFactory.CreateHero(
            frame, new() { heroId = HeroId.Hunter, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) }));
        Do(frame => frame.Get<LivingObject>(Hero).Initialize(frame, 100_000));
        Put(Hero, 0, 0);
    }

    protected override SimSystem[] Rules => Counted(SystemSetup.CreateSystems(config));

    public EntityHandle Hero { get; }

    /// The health that the hero has lost so far.
    public Fixed Wounds => 100_000 - Frame.Get<LivingObject>(Hero).CurrentHealth;

    /// Spawns an enemy at an offset from the middle of the room.
    public EntityHandle Call(NpcId kind, Fixed x, Fixed z) => Do(frame => NpcFactory.CreateNpc(
        frame, kind, false, PlaceAt(frame, x, z), FixedQuat.FromYaw(180), new() { isAggressive = true, aggroTriggerId = -1 },
        forcedLevel: 1));

    public void Put(EntityHandle who, Fixed x, Fixed z) => Do(frame => frame.Get<SimTransform>(who).Position = PlaceAt(frame, x, z));

    public void Hit(EntityHandle aggressor, EntityHandle victim, Fixed damage) =>
        Do(frame => new Attack(aggressor, damage, DamageType.Inevitable).AddSingleTarget(victim).Perform(frame));

    public void WaitUntil(Func<bool> happens)
    {
        for (var patience = 900; !happens(); patience--)
        {
            Assert.True(patience > 0, "it never happens");
            Wait(1);
        }
    }

    public string StateOf(EntityHandle enemy) => Frame.Get<StateMachineAgent>(enemy).StateName(Frame);

    /// The enemy's distance from the hero.
    public float Distance(EntityHandle enemy) =>
        FixedVec3.Distance(Frame.Get<SimTransform>(enemy).Position, Frame.Get<SimTransform>(Hero).Position).Raw / 65536f;

    /// The ticks of all such events about enemies, from now on.
    public List<int> HearTicks<T>() where T : EventDispatchable
    {
        var ticks = new List<int>();
        Game.Events.Subscribe<T>(ticks, _ => ticks.Add(Frame.Number));
        return ticks;
    }

    private static FixedVec3 PlaceAt(Frame frame, Fixed x, Fixed z) =>
        Middle + new FixedVec3(x, 0, z) + frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, 0).offset;
}
