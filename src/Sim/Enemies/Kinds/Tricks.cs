using static Cairnfall.Sim.BlackboardComparison;
using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

// Kinds that fight like everybody else and have one trick. Their distances are in units, their times in seconds.

/// Follows its prey with an aim that everybody can see. Who gets out of its sight breaks the aim.
public sealed class SniperFighter : Fighter
{
    private static readonly AISetting<Fixed> AimingDuration = new("AimingDuration");

    public SniperFighter()
    {
        var aim = Attack.State("Aim");
        Hunt.GoTo(aim, when: HasPreyInReach);
        aim.OnEnter(Stand, new AimingStart(AimingDuration)).OnUpdate([.. LookAround, FacePrey, new UpdateAimTarget()]).OnExit(Aim, FacePrey)
            .GoTo(Hunt, when: !HasPreyInReach)
            .GoTo(Warn, MayAttack, After(AimingDuration));
    }
}

/// Gives way while it cannot shoot.
public sealed class MageFighter : Fighter
{
    private static readonly AISetting<Fixed> KeepDistance = new("KeepDistance");

    public MageFighter()
    {
        var isTooClose = new DistanceToEntityDecision(Prey, KeepDistance, LessThan);
        var retreat = Hunt.State("Retreat");
        Hunt.GoTo(retreat, PreyLives, isTooClose, !MayAttack);
        retreat.OnUpdate(new MoveAwayPathfinding(Prey, KeepDistance))
            .GoTo(Hunt, when: MayAttack).GoTo(Hunt, when: !isTooClose).GoTo(Hunt, when: !PreyLives);
    }
}

/// Vanishes, and steps out of the air behind its prey.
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
