namespace Cairnfall.Sim;

// Leaves that walk a bot toward, around and away from what it fights.

public sealed class ChaseLeaf(NodeParameter<EntityHandle> target, NodeParameter<Fixed> distanceToSuccess = default)
    : AiPathfindingLeaf(distanceToSuccess)
{
    protected override bool ContinuousPathUpdate => true;

    protected override FixedVec3? TryFoundNewTargetPosition(in TreeUpdate tree, in BTContext mind) =>
        PositionOf(tree.Frame, target.Of(tree));
}

/// <summary>Circles to another side of the target.</summary>
public sealed class StrafeLeaf(
    NodeParameter<EntityHandle> target, NodeParameter<Fixed> minStrafeDistance, NodeParameter<Fixed> maxStrafeDistance,
    NodeParameter<Fixed> distanceToSuccess = default) : AiPathfindingLeaf(distanceToSuccess)
{
    protected override FixedVec3? TryFoundNewTargetPosition(in TreeUpdate tree, in BTContext mind) =>
        PositionOf(tree.Frame, target.Of(tree)) is { } middle
            ? StrafePathfinding.FindStrafeTarget(
                ref mind.Bot.rng, mind.Position, middle, minStrafeDistance.Of(tree), maxStrafeDistance.Of(tree))
            : null;
}

/// <summary>Runs in the safest direction until the danger has fallen below the given value.</summary>
public sealed class EscapeLeaf(
    NodeParameter<Fixed> dangerFactor, NodeParameter<Fixed> dangerValueToStopEscape, NodeParameter<Fixed> distanceToSuccess = default)
    : AiPathfindingLeaf(distanceToSuccess)
{
    /// <summary>How far ahead the target lies, in units.</summary>
    private const int Stride = 2;

    protected override bool ContinuousPathUpdate => true;

    public override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        var status = base.OnUpdate(tree, mind);
        return status == TreeStatus.Running && dangerFactor.Of(tree) < dangerValueToStopEscape.Of(tree) ? TreeStatus.Success : status;
    }

    protected override FixedVec3? TryFoundNewTargetPosition(in TreeUpdate tree, in BTContext mind) =>
        mind.Position + mind.Bot.safeAreaHeatMap.FindTheSafestDirection().OnGround * Stride;
}
