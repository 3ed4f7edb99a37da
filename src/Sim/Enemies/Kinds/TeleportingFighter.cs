using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// <summary>A fighter that teleports behind prey that is far away, then waits for a cooldown.</summary>
public abstract class TeleportingFighter : Fighter
{
    private static readonly AISetting<Fixed> TeleportFrom = new("TeleportFrom"), TeleportBehind = new("TeleportBehind");
    private static readonly AISetting<Fixed> TeleportDuration = new("TeleportDuration"), TeleportCooldown = new("TeleportCooldown");

    protected static readonly MachineDecision<AIContext> MayTeleport =
        new Ask((frame, entity) => frame.Get<AI>(entity).actionTimers[TrickTimer].NotStartedOrCompleted(frame));

    /// <summary>The enemy appears behind its prey, within a cone of this width, in degrees.</summary>
    protected TeleportingFighter(Fixed cone)
    {
        Vanish = Hunt.State("Vanish");
        Hunt.GoTo(Vanish, PreyLives, PreyFartherThan(TeleportFrom), MayTeleport);
        Vanish.OnEnter(Stand, new SetBlackboardBool(true, CanTeleport), new PrepareTeleport())
            .OnUpdate(new TeleportToTarget(TeleportDuration, Prey, CanTeleport, cone, TeleportBehind))
            .OnExit(new StartActionTimer(TrickTimer, TeleportCooldown))
            .GoTo(Hunt, when: !PreyLives).GoTo(Hunt, when: new Ask(HasArrived));
    }

    protected MachineState<AIContext> Vanish { get; }

    private static bool HasArrived(Frame frame, EntityHandle entity) =>
        !Get(frame, entity, CanTeleport) && frame.Get<MovingObject>(entity).movementState == MovementState.Standard;
}
