using static Cairnfall.Sim.BlackboardComparison;

namespace Cairnfall.Sim;

// Decisions that any enemy graph can use.

public sealed class BoolBlackboardDecision(BlackboardKey<bool> key, NodeParameter<bool>? desiredValue = null) : MachineDecision<AIContext>
{
    public override bool Decide(Frame frame, EntityHandle entity, in AIContext mind) =>
        BlackboardUtils.Get(frame, entity, key) == (desiredValue?.Of(frame, entity) ?? true);
}

public sealed class FixedBlackboardDecision(
    BlackboardKey key, NodeParameter<Fixed> desiredValue = default, BlackboardComparison comparison = MoreThanOrEqualTo)
    : MachineDecision<AIContext>
{
    public override bool Decide(Frame frame, EntityHandle entity, in AIContext mind) =>
        frame.TryGet<Blackboard>(entity, out var blackboard)
        && comparison.Holds(blackboard.Value.GetNumber(frame, key), desiredValue.Of(frame, entity));
}

/// <summary>Compares the time in the current state, in seconds of the match clock.</summary>
public sealed class CurrentActionDurationDecision(
    NodeParameter<Fixed> desiredValue = default, BlackboardComparison comparison = MoreThanOrEqualTo) : MachineDecision<AIContext>
{
    public override bool Decide(Frame frame, EntityHandle entity, in AIContext mind) =>
        comparison.Holds(mind.Agent.TimeInState * HfsmUpdateSystem.UpdatePeriod, desiredValue.Of(frame, entity));
}

/// <summary>Compares the distance on the ground. False when the entity does not exist.</summary>
public sealed class DistanceToEntityDecision(
    BlackboardKey<EntityHandle> key, NodeParameter<Fixed> desiredValue = default, BlackboardComparison comparison = MoreThanOrEqualTo)
    : MachineDecision<AIContext>
{
    public override bool Decide(Frame frame, EntityHandle entity, in AIContext mind) =>
        frame.TryGet<SimTransform>(BlackboardUtils.Get(frame, entity, key), out var other)
        && comparison.Holds(FixedVec2.Distance(mind.Transform.Position.XZ, other.Value.Position.XZ), desiredValue.Of(frame, entity));
}

/// <summary>True for dead entities as well.</summary>
public sealed class EntityExistDecision(BlackboardKey<EntityHandle> key) : MachineDecision<AIContext>
{
    public override bool Decide(Frame frame, EntityHandle entity, in AIContext mind) =>
        frame.Exists(BlackboardUtils.Get(frame, entity, key));
}

/// <summary>Wraps a function as a decision, for conditions that only one graph needs.</summary>
public sealed class Ask(Func<Frame, EntityHandle, bool> question) : MachineDecision<AIContext>
{
    public override bool Decide(Frame frame, EntityHandle entity, in AIContext mind) => question(frame, entity);
}

/// <summary>Runs an action only when the decision holds. If the action had a state of its own, a stun could come in between.</summary>
public sealed class OnlyWhen(MachineDecision<AIContext> decision, MachineAction<AIContext> action) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (decision.Decide(frame, entity, mind))
            action.Update(frame, entity, mind);
    }
}
