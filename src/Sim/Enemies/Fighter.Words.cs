namespace Cairnfall.Sim;

// The settings, actions and decisions from which fighter graphs are built.
public partial class Fighter
{
    // Every kind sets these in its AIConfig, in units and seconds.
    private static readonly AISetting<Fixed> Vision = new("Vision"), AttackReach = new("AttackReach");
    private static readonly AISetting<Fixed> WarningDuration = new("AttackWarningDuration"), RestDuration = new("RestDuration");

    /// Seconds from the start of the swing to the hit. The same for all kinds, because the views' animations have this length.
    private static readonly Fixed SwingDuration = Fixed.Ratio(53, 100);

    private static readonly Fixed HalfThought = Fixed.Ratio(HfsmUpdateSystem.UpdatePeriod, 2 * Frame.TicksPerSecond);

    // Indexes into AI.actionTimers; actions that share a timer share its rhythm. The last timer is for a kind's own state.
    private const int ChoiceTimer = 0, TurnTimer = 1;
    protected const int TrickTimer = 2;

    protected static readonly BlackboardKey<EntityHandle> Prey = BlackboardUtils.Target;

    protected static readonly MachineDecision<AIContext> PreyLives = new Ask(FighterSenses.PreyLives);
    protected static readonly MachineDecision<AIContext> MayAttack = new BoolBlackboardDecision(BlackboardUtils.CanAttack);

    /// The prey is in range, with no obstacle in between.
    protected static readonly MachineDecision<AIContext> HasPreyInReach =
        new Ask((frame, entity) => FighterSenses.CanReachPrey(frame, entity, Of(AttackReach, frame, entity)));

    /// The kind attacks without a warning phase.
    private static readonly MachineDecision<AIContext> IsQuick =
        new Ask((frame, entity) => Of(WarningDuration, frame, entity) < SwingDuration + HalfThought);

    private static readonly MachineDecision<AIContext> IsAwake = new Ask(FighterSenses.IsAwake);
    private static readonly MachineDecision<AIContext> IsStunned = new Ask(FighterSenses.IsStunned);
    private static readonly MachineDecision<AIContext> IsBlockedByDestructible = new Ask(FighterSenses.IsBlockedByDestructible);

    protected static readonly MachineAction<AIContext> Stand = new StopPathfinder(), Aim = new TargetPositionSelector();
    protected static readonly MachineAction<AIContext> FacePrey = new RotateToTarget(TurnTimer, 0);

    protected static readonly MachineAction<AIContext>[] LookAround =
        [new VisionSensor(Vision), new ClosestTargetEntitySelector(ChoiceTimer, 0), new RememberTarget(), new NpcOffenseUpdate()];

    /// The settings that every kind's AIConfig must have.
    internal static IEnumerable<string> Needs => [Vision.Name, AttackReach.Name, WarningDuration.Name, RestDuration.Name];

    /// Graphs update every fourth tick; the decision holds from the update nearest to the given time.
    protected static MachineDecision<AIContext> After(NodeParameter<Fixed> seconds, Fixed less = default) =>
        new CurrentActionDurationDecision(NodeParameter<Fixed>.From((frame, entity) => seconds.Of(frame, entity) - less - HalfThought));

    private static Fixed Of(NodeParameter<Fixed> setting, Frame frame, EntityHandle entity) => setting.Of(frame, entity);
}
