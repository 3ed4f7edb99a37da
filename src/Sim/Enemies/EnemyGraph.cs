namespace Cairnfall.Sim;

/// <summary>The base of every enemy's state machine: the actions and decisions from which they are built.</summary>
public abstract class EnemyGraph : StateMachine<AIContext>
{
    /// <summary>How far an enemy sees, in units.</summary>
    protected static readonly AISetting<Fixed> Vision = new("Vision");

    /// <summary>Half the time between two updates of a graph, in seconds.</summary>
    protected static readonly Fixed HalfThought = Fixed.Ratio(HfsmUpdateSystem.UpdatePeriod, 2 * Frame.TicksPerSecond);

    // Indexes into AI.actionTimers; actions that share a timer share its rhythm. The last timer is for a kind's own state.
    private const int ChoiceTimer = 0, TurnTimer = 1;
    protected const int TrickTimer = 2;

    protected static readonly BlackboardKey<EntityHandle> Prey = BlackboardUtils.Target;

    protected static readonly MachineDecision<AIContext> PreyLives = new Ask(FighterSenses.PreyLives);
    protected static readonly MachineDecision<AIContext> IsStunned = new Ask(FighterSenses.IsStunned);
    protected static readonly MachineDecision<AIContext> MayAttack = new BoolBlackboardDecision(BlackboardUtils.CanAttack);

    protected static readonly MachineAction<AIContext> Stand = new StopPathfinder(), Aim = new TargetPositionSelector();
    protected static readonly MachineAction<AIContext> FacePrey = new RotateToTarget(TurnTimer, 0);

    protected static readonly MachineAction<AIContext>[] FindPrey =
        [new VisionSensor(Vision), new ClosestTargetEntitySelector(ChoiceTimer, 0)];

    protected static readonly MachineAction<AIContext>[] LookAround = [.. FindPrey, new RememberTarget(), new NpcOffenseUpdate()];

    /// <summary>Finishes the attack and starts the cooldown.</summary>
    protected static readonly MachineAction<AIContext>[] EndAttack = [new FinishAttack(), new ResetAttackCooldown(), new AttackExit()];

    /// <summary>Graphs update every fourth tick; the decision holds from the update nearest to the given time.</summary>
    protected static MachineDecision<AIContext> After(NodeParameter<Fixed> seconds, NodeParameter<Fixed> less = default) =>
        new CurrentActionDurationDecision(
            NodeParameter<Fixed>.From((frame, entity) => seconds.Of(frame, entity) - less.Of(frame, entity) - HalfThought));

    // Both are false without prey.
    protected static MachineDecision<AIContext> PreyNearerThan(NodeParameter<Fixed> distance) =>
        new DistanceToEntityDecision(Prey, distance, BlackboardComparison.LessThan);

    protected static MachineDecision<AIContext> PreyFartherThan(NodeParameter<Fixed> distance) =>
        new DistanceToEntityDecision(Prey, distance);
}
