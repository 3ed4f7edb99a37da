using Cairnfall.Sim.Tests.Modes;

namespace Cairnfall.Sim.Tests.Enemies;

/// A hero who does nothing stands in the middle of the practice room, and the test calls enemies. All are on level 1.
internal sealed class Skirmish : IDisposable
{
    private static readonly FixedVec3 Middle = new(0, 0, 37);

    private readonly HeadlessMatch match = new("practice");
    private readonly FixedVec3 offset;

    public Skirmish()
    {
        match.Do(frame =>
        {
            var dash = new AssetId<DashConfig>(AssetId.Of("dash/roll"));
            Hero = HeroFactory.CreateHero(frame, new() { heroId = HeroId.Hunter, heroLevel = 1, dashConfigRef = dash });
            frame.Get<LivingObject>(Hero).Initialize(frame, 100_000);
        });
        offset = Frame.Global.DynamicMapData.GetModuleByGlobalIndex(Frame, 0).offset.ToFixedVec3;
        Put(Hero, 0, 0);
    }

    public EntityHandle Hero { get; private set; }
    public Frame Frame => match.Frame;

    /// Units beside the middle of the room.
    public EntityHandle Call(NpcId kind, Fixed x, Fixed z, bool isChampion = false)
    {
        var enemy = EntityHandle.None;
        match.Do(frame => enemy = NpcFactory.CreateNpc(
            frame, kind, isChampion, PlaceAt(x, z), FixedQuat.FromYaw(180), new() { isAggressive = true, aggroTriggerId = -1 }, forcedLevel: 1));
        return enemy;
    }

    public void Put(EntityHandle who, Fixed x, Fixed z) => match.Do(frame => frame.Get<SimTransform>(who).Position = PlaceAt(x, z));

    public void Kill(EntityHandle who) =>
        match.Do(frame => new Attack(EntityHandle.None, 1_000_000, DamageType.Inevitable).AddSingleTarget(who).Perform(frame));

    public void Do(Action<Frame> act) => match.Do(act);
    public void Wait(int ticks) => match.Wait(ticks);
    public void Send(PlayerCommand command) => match.Send(command);

    public void WaitUntil(Func<Frame, bool> happens)
    {
        for (var patience = 600; !happens(Frame); patience--)
        {
            Assert.True(patience > 0, "it never happens");
            Wait(1);
        }
    }

    public string StateOf(EntityHandle enemy) => Frame.Get<StateMachineAgent>(enemy).StateName(Frame);

    public Fixed Distance(EntityHandle enemy) =>
        FixedVec3.Distance(Frame.Get<SimTransform>(enemy).Position, Frame.Get<SimTransform>(Hero).Position);

    /// The ticks of all such events about somebody, from now on.
    public List<(int Tick, EntityHandle Who)> Hear<T>() where T : EventDispatchable => match.Hear((T said) => said.objectRef);

    /// Whom the hero owes which damage, from now on.
    public List<(int Tick, Fixed Damage)> HearWounds()
    {
        var wounds = new List<(int, Fixed)>();
        match.Hear((EventObjectDealDamage hit) =>
        {
            if (hit.objectRef == Hero)
                wounds.Add((Frame.Number, hit.damageAmount));
            return 0;
        });
        return wounds;
    }

    public void Dispose() => match.Dispose();

    private FixedVec3 PlaceAt(Fixed x, Fixed z) => offset + Middle + new FixedVec3(x, 0, z);
}
