using static Cairnfall.Sim.BlackboardComparison;
using static Cairnfall.Sim.BlackboardUtils;

namespace Cairnfall.Sim;

/// How ordinary enemies fight. A kind brings its own numbers, and a state of its own when it has a trick.
public class Fighter : StateMachine<AIContext>
{
    // Each kind says these in its AIConfig: units and seconds.
    protected static readonly AISetting<Fixed> Vision = new("Vision"), AttackReach = new("AttackReach");
    protected static readonly AISetting<Fixed> WarningDuration = new("AttackWarningDuration"), RestDuration = new("RestDuration");

    /// Seconds from the beginning of the swing to the blow, for everybody: views show it as long.
    private static readonly Fixed SwingDuration = Fixed.Ratio(53, 100);

    private static readonly Fixed HalfThought = Fixed.Ratio(HfsmUpdateSystem.UpdatePeriod, 2 * Frame.TicksPerSecond);

    protected static readonly MachineDecision<AIContext> PreyLives = new Ask(FighterSenses.PreyLives);
    protected static readonly MachineDecision<AIContext> SeesPrey = new Ask(FighterSenses.SeesPrey);
    protected static readonly MachineDecision<AIContext> InReach = new DistanceToEntityDecision(Target, AttackReach, LessThanOrEqualTo);
    protected static readonly MachineDecision<AIContext> MayAttack = new BoolBlackboardDecision(CanAttack);

    // Actions that share a timer would share its rhythm.
    private const int ChoiceTimer = 0, TurnTimer = 1;
    protected const int OwnTimer = 2;

    protected static readonly MachineAction<AIContext>[] LookAround =
        [new VisionSensor(Vision), new ClosestTargetEntitySelector(ChoiceTimer, 0), new RememberTarget(), new NpcOffenseUpdate()];

    protected static readonly MachineAction<AIContext> FacePrey = new RotateToTarget(TurnTimer, 0), Stand = new StopPathfinder();

    public Fighter()
    {
        var sleep = State("Sleep");
        Hunt = State("Hunt");
        var ready = Hunt.State("Ready");
        var chase = Hunt.State("Chase");
        Attack = State("Attack");
        Warn = Attack.State("Warn");
        var threaten = Warn.State("Threaten");
        var swing = Warn.State("Swing");
        var rest = Attack.State("Rest");
        var stunned = State("Stunned");

        AnyState.GoTo(stunned, when: new Ask(FighterSenses.IsStunned));
        sleep.GoTo(Hunt, when: new Ask(FighterSenses.IsAwake));
        stunned.OnEnter(Stand, new StaggerEnter()).GoTo(Hunt, when: !new Ask(FighterSenses.IsStunned));

        Hunt.OnUpdate(LookAround);
        ready.OnEnter(Stand).OnUpdate(FacePrey).OnExit(new TargetPositionSelector(), FacePrey)
            .GoTo(swing, PreyLives, SeesPrey, InReach, MayAttack, new Ask(IsQuick))
            .GoTo(Warn, PreyLives, SeesPrey, InReach, MayAttack)
            .GoTo(chase, PreyLives, !InReach)
            .GoTo(chase, PreyLives, !SeesPrey);
        chase.OnUpdate(new TryClearTheWayFromDestructibles(), new NoticeEscape(), new ChasePathfinding(Target))
            .On(TryClearTheWayFromDestructibles.ForceAttack, goTo: Warn, when: new Ask(FighterSenses.IsBlockedByDestructible))
            .GoTo(ready, SeesPrey, InReach)
            .GoTo(ready, !PreyLives);

        Attack.OnExit(new FinishAttack(), new ResetAttackCooldown(), new AttackExit());
        Warn.OnEnter(Stand, new AttackWarning(WarningDuration)).GoTo(Hunt, when: !PreyLives);
        threaten.GoTo(swing, when: After(WarningDuration, less: SwingDuration));
        swing.OnEnter(new PrepareAttack()).GoTo(rest, when: After(SwingDuration));
        rest.OnEnter(new PerformAttack()).GoTo(Hunt, when: After(RestDuration));
    }

    protected MachineState<AIContext> Hunt { get; }

    /// Whatever ends it, the attack is finished and the cooldown begins.
    protected MachineState<AIContext> Attack { get; }

    protected MachineState<AIContext> Warn { get; }

    /// It thinks four ticks apart: the thought nearest to the time counts.
    protected static MachineDecision<AIContext> After(NodeParameter<Fixed> seconds, Fixed less = default) =>
        new CurrentActionDurationDecision(NodeParameter<Fixed>.From((frame, entity) => seconds.Of(frame, entity) - less - HalfThought));

    /// It does not threaten before it swings.
    private static bool IsQuick(Frame frame, EntityHandle entity) =>
        ((NodeParameter<Fixed>)WarningDuration).Of(frame, entity) < SwingDuration + HalfThought;
}
