namespace Cairnfall.Sim;

// The words in which graphs of fighters are written.
public partial class Fighter
{
    // Each kind says these in its AIConfig: units and seconds.
    private static readonly AISetting<Fixed> Vision = new("Vision"), AttackReach = new("AttackReach");
    private static readonly AISetting<Fixed> WarningDuration = new("AttackWarningDuration"), RestDuration = new("RestDuration");

    /// Seconds from the beginning of the swing to the blow, for everybody: views show it as long.
    private static readonly Fixed SwingDuration = Fixed.Ratio(53, 100);

    private static readonly Fixed HalfThought = Fixed.Ratio(HfsmUpdateSystem.UpdatePeriod, 2 * Frame.TicksPerSecond);

    // Actions that share a timer would share its rhythm. The last one is for tricks.
    private const int ChoiceTimer = 0, TurnTimer = 1;
    protected const int TrickTimer = 2;

    protected static readonly BlackboardKey<EntityHandle> Prey = BlackboardUtils.Target;

    protected static readonly MachineDecision<AIContext> PreyLives = new Ask(FighterSenses.PreyLives);
    protected static readonly MachineDecision<AIContext> MayAttack = new BoolBlackboardDecision(BlackboardUtils.CanAttack);

    /// And nothing lies between them.
    protected static readonly MachineDecision<AIContext> HasPreyInReach =
        new Ask((frame, entity) => FighterSenses.CanReachPrey(frame, entity, Of(AttackReach, frame, entity)));

    /// It does not threaten before it swings.
    private static readonly MachineDecision<AIContext> IsQuick =
        new Ask((frame, entity) => Of(WarningDuration, frame, entity) < SwingDuration + HalfThought);

    private static readonly MachineDecision<AIContext> IsAwake = new Ask(FighterSenses.IsAwake);
    private static readonly MachineDecision<AIContext> IsStunned = new Ask(FighterSenses.IsStunned);
    private static readonly MachineDecision<AIContext> IsBlockedByDestructible = new Ask(FighterSenses.IsBlockedByDestructible);

    protected static readonly MachineAction<AIContext> Stand = new StopPathfinder(), Aim = new TargetPositionSelector();
    protected static readonly MachineAction<AIContext> FacePrey = new RotateToTarget(TurnTimer, 0);

    protected static readonly MachineAction<AIContext>[] LookAround =
        [new VisionSensor(Vision), new ClosestTargetEntitySelector(ChoiceTimer, 0), new RememberTarget(), new NpcOffenseUpdate()];

    /// What every kind must say.
    internal static IEnumerable<string> Needs => [Vision.Name, AttackReach.Name, WarningDuration.Name, RestDuration.Name];

    /// It thinks four ticks apart: the thought nearest to the time counts.
    protected static MachineDecision<AIContext> After(NodeParameter<Fixed> seconds, Fixed less = default) =>
        new CurrentActionDurationDecision(NodeParameter<Fixed>.From((frame, entity) => seconds.Of(frame, entity) - less - HalfThought));

    private static Fixed Of(NodeParameter<Fixed> setting, Frame frame, EntityHandle entity) => setting.Of(frame, entity);
}
