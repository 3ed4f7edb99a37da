using System.Diagnostics.CodeAnalysis;
using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

public struct AssassinNpc : IComponent, IMeleeNpc
{
    public MeleeCone cone;

    [UnscopedRef] public ref MeleeCone Cone => ref cone;
}

/// The assassin's graph: a fighter that teleports behind its prey.
public sealed class AssassinFighter : Fighter
{
    private static readonly AISetting<Fixed> TeleportFrom = new("TeleportFrom"), TeleportBehind = new("TeleportBehind");
    private static readonly AISetting<Fixed> TeleportDuration = new("TeleportDuration"), TeleportCooldown = new("TeleportCooldown");

    /// In degrees.
    private static readonly Fixed Behind = 90;

    public AssassinFighter()
    {
        var vanish = Hunt.State("Vanish");
        Hunt.GoTo(vanish, PreyLives, new DistanceToEntityDecision(Prey, TeleportFrom), new Ask(IsRested));
        vanish.OnEnter(Stand, new SetBlackboardBool(true, CanTeleport), new PrepareTeleport())
            .OnUpdate(new TeleportToTarget(TeleportDuration, Prey, CanTeleport, Behind, TeleportBehind))
            .OnExit(new StartActionTimer(TrickTimer, TeleportCooldown))
            .GoTo(Hunt, when: !PreyLives).GoTo(Hunt, when: new Ask(HasArrived));
    }

    private static bool IsRested(Frame frame, EntityHandle entity) =>
        frame.Get<AI>(entity).actionTimers[TrickTimer].NotStartedOrCompleted(frame);

    private static bool HasArrived(Frame frame, EntityHandle entity) =>
        !Get(frame, entity, CanTeleport) && frame.Get<MovingObject>(entity).movementState == MovementState.Standard;
}
