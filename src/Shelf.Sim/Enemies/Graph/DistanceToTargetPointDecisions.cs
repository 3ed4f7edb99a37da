using Cairnfall.Engine;
using Cairnfall.Sim;
using static Cairnfall.Sim.BlackboardComparison;

namespace Cairnfall.Shelf;

/// <summary>Compares the distance to the end of the current path; false without a path.</summary>
public sealed class DistanceToTargetPointDecisions(
    NodeParameter<Fixed> desiredValue = default, BlackboardComparison comparison = MoreThanOrEqualTo) : MachineDecision<AIContext>
{
    public override bool Decide(Frame frame, EntityHandle entity, in AIContext mind) =>
        frame.TryGet<NavPathfinder>(entity, out var pathfinder) && pathfinder.Value.IsActive
        && comparison.Holds(FixedVec3.Distance(mind.Transform.Position, pathfinder.Value.Target), desiredValue.Of(frame, entity));
}
