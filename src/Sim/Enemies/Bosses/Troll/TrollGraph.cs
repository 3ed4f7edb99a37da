using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// <summary>The troll's state machine. A stun stops his legs, never his arms; a charge into a wall or a pillar dazes him.</summary>
public sealed class TrollGraph : EnemyGraph
{
    public static readonly MachineEvent Awake = new("Awake");

    // Settings of his AIConfig, in units and seconds.
    private static readonly AISetting<Fixed> WakeUpDuration = new("WakeUpDuration"), DazedDuration = new("DazedDuration");
    private static readonly AISetting<Fixed> WalksFrom = new("WalksFrom"), StopsAt = new("StopsAt"), WalkSpeed = new("WalkSpeed");
    private static readonly AISetting<Fixed> ClubReach = new("ClubReach"), ApproachDuration = new("ApproachDuration");
    private static readonly AISetting<Fixed> ChargeSpeed = new("ChargeSpeed"), ChargeOvershoot = new("ChargeOvershoot");

    /// <summary>How far an obstacle may push him out of the marked lane before the charge ends, in units.</summary>
    private static readonly Fixed MaxDrift = Fixed.Ratio(3, 10);

    /// <summary>The step in which FreeRun looks for a wall, in units.</summary>
    private static readonly Fixed Stride = Fixed.Ratio(1, 5);

    /// <summary>The lowered head with which he hits a wall; its middle lies one unit ahead of him.</summary>
    private static readonly SimShape Head = SimShape.Cylinder(1, 2);

    private static readonly MachineAction<AIContext>[] Chase = [new RejectCurrentPath(), new ChasePathfinding(Prey)];

    private readonly MachineState<AIContext> hunt, attack, dazed, stunned;

    public TrollGraph()
    {
        var sleep = State("Sleep");
        var wake = State("Wake");
        hunt = State("Hunt");
        var stay = hunt.State("Stay");
        var walk = hunt.State("Walk");
        attack = State("Attack");
        dazed = State("Dazed");
        stunned = State("Stunned");

        sleep.OnEnter(new RotateToEntrance()).On(Awake, goTo: wake);
        wake.OnEnter(new BossWakeUp()).OnUpdate(LookAround).GoTo(hunt, when: After(WakeUpDuration));
        hunt.OnUpdate(LookAround).GoTo(stunned, when: IsStunned).GoTo(attack, MayAttack, PreyLives);
        stay.OnEnter(Stand).OnUpdate(FacePrey).GoTo(walk, PreyLives, PreyFartherThan(WalksFrom));
        walk.OnUpdate(Chase).GoTo(stay, when: PreyNearerThan(StopsAt)).GoTo(stay, when: !PreyLives);
        dazed.OnEnter(Stand).GoTo(hunt, when: After(DazedDuration));
        stunned.OnEnter(Stand, new StaggerEnter()).GoTo(hunt, when: !IsStunned);
        AddAttack();
    }

    /// <summary>How far a charge gets before it crashes, in units. It is rounded up to about one tick's run.</summary>
    internal static Fixed FreeRun(Frame frame, FixedVec3 from, FixedVec3 way, Fixed farthest)
    {
        for (var run = Stride; run < farthest; run += Stride)
        {
            if (IsHeadInWall(frame, from + way * run, way))
                return run + Stride;
        }
        return farthest;
    }

    private void AddAttack()
    {
        var choose = attack.State("Choose");
        var approach = attack.State("Approach");
        var turn = attack.State("Turn");
        var threaten = attack.State("Threaten");
        var swing = attack.State("Swing");
        var strike = attack.State("Strike");
        var run = attack.State("Run");
        var isClub = IsChosen(TrollBossAttackType.Melee);
        var isCharge = IsChosen(TrollBossAttackType.Charge);

        attack.OnExit([.. EndAttack, new MoveToDirection(WalkSpeed, FixedVec3.Zero)]);
        choose.OnEnter(new BossAttackDecisionMaker())
            .GoTo(approach, isClub, PreyFartherThan(ClubReach)).GoTo(approach, isCharge, PreyFartherThan(ChargeLength)).GoTo(turn);

        // Prey that keeps running gets another attack instead of a swing at thin air.
        approach.OnUpdate([.. LookAround, .. Chase]).GoTo(hunt, when: !PreyLives).GoTo(stunned, when: IsStunned)
            .GoTo(turn, isClub, PreyNearerThan(ClubReach)).GoTo(turn, isCharge, PreyNearerThan(ChargeLength))
            .GoTo(choose, when: After(ApproachDuration));

        // The charge speed is set before the charge's duration is worked out from it.
        turn.OnEnter(Stand, new StartRotation()).OnUpdate([.. LookAround, FacePrey])
            .OnExit(
                Aim, FacePrey, new FinishRotation(), new MoveToDirection(ChargeSpeed, FixedVec3.Zero),
                new FindChargeMoveDirection(ChargeDirection),
                new FindChargeTargetPosition(ChargeOvershoot, MinimumChargeLength, ChargePosition, ChargeDuration))
            .GoTo(threaten, when: After(LockRotationDuration));
        threaten.OnEnter(new AttackWarning(AttackWarningDuration)).GoTo(swing, when: After(AttackWarningDuration, less: AttackDamageDelay));
        swing.OnEnter(new PrepareAttack()).GoTo(run, isCharge, After(AttackDamageDelay)).GoTo(strike, when: After(AttackDamageDelay));
        strike.OnEnter(new PerformAttack()).GoTo(hunt, when: After(AttackDuration));
        run.OnEnter(new PerformAttack()).OnUpdate(new MoveToDirection(ChargeSpeed, ChargeDirection))
            .GoTo(dazed, when: new Ask(HasCrashed)).GoTo(stunned, when: IsStunned).GoTo(hunt, when: After(ChargeDuration));
    }

    private static FixedBlackboardDecision IsChosen(TrollBossAttackType type) =>
        new(CurrentAttackType, (Fixed)(int)type, BlackboardComparison.EqualTo);

    /// <summary>A glancing hit counts too: sliding along the wall, he would hurt heroes outside the lane that he marked.</summary>
    private static bool HasCrashed(Frame frame, EntityHandle entity)
    {
        var here = frame.Get<SimTransform>(entity).Position;
        var aim = frame.Get<Npc>(entity).attackingData;
        return Fixed.Abs(FixedVec2.Cross(aim.dirToTarget.XZ, (here - aim.targetPosition.target).XZ)) > MaxDrift
            || IsHeadInWall(frame, here, aim.dirToTarget);
    }

    private static bool IsHeadInWall(Frame frame, FixedVec3 place, FixedVec3 way) =>
        frame.Physics.Overlap(Head, place + way, FixedQuat.Identity, LayerUtils.GetWallsMask(frame)).Count > 0;
}

public sealed class TrollMemory() : BlackboardLayout(
    Target, DistanceToTarget, CanAttack, IsAttacking, AttackCooldown, CurrentAttackType, LockRotationDuration, AttackDuration,
    AttackDamageDelay, AttackWarningDuration, ChargeLength, MinimumChargeLength, ChargeDirection, ChargePosition, ChargeDuration);
