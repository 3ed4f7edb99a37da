using Cairnfall.App.MatchUi;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Match;

public sealed class EnemyArrowTests() : Arena(match: "waves", seed: "1")
{
    [Fact]
    public void An_enemy_outside_the_shut_gate_has_no_arrow_neither_in_the_fight_nor_on_the_next_bridge()
    {
        var (enemy, entrance, bridge) = (
            Find<LockedAreaEnemy>(_ => true),
            Find<Sim.Gate>(gate => gate is { gateType: SimGateType.LockedArea, gateFunction: SimGateFunction.Entrance }),
            Find<Sim.Gate>(gate => gate.gateType == SimGateType.PerksRoom));
        InTick(() => LockedAreasSystem.PlayersWalkedThroughGate(Frame, Frame.Get<Sim.Gate>(entrance)));
        Until(() => HasArrow(enemy));

        InTick(() => Frame.Get<SimTransform>(enemy).Position = Frame.Get<SimTransform>(entrance).Position - 3 * FixedVec3.Forward);
        Until(() => !HasArrow(enemy));

        InTick(() => Frame.Signals.FinishCurrentLockedAreaSignal());
        InTick(() => Frame.Get<Sim.Gate>(bridge).Lock(Frame));
        Assert.False(HasArrow(enemy));
    }

    private static EntityHandle Find<T>(Predicate<T> isWanted) where T : unmanaged, IComponent
    {
        foreach (var thing in Frame.FilterAlive<T>())
        {
            if (isWanted(thing.Value))
                return thing.Entity;
        }
        throw new InvalidOperationException($"no such {typeof(T).Name}");
    }

    private static bool HasArrow(EntityHandle enemy) => Show.Scenes.FindAll<NavigationArrowView>().Any(arrow => arrow.EntityRef == enemy);
}
