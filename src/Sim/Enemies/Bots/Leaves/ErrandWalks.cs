namespace Cairnfall.Sim;

// Leaves that walk a bot to a random point of an area.

/// <summary>Walks into the ring of the nearest capture point.</summary>
public sealed class CaptureObjectiveLeaf(NodeParameter<Fixed> distanceToSuccess = default) : AiPathfindingLeaf(distanceToSuccess)
{
    protected override FixedVec3? TryFoundNewTargetPosition(in TreeUpdate tree, in BTContext mind)
    {
        var closest = CaptureTheObjectiveGameMode.GetClosestCapturePoint(tree.Frame, mind.Position);
        return tree.Frame.TryGet<CapturePoint>(closest.entityRef, out var point)
            ? RandomPointAround(tree.Frame, mind, closest.position, point.Value.radius)
            : null;
    }
}

/// <summary>Walks into the revive field of a fallen teammate.</summary>
public sealed class HelpRespawnTeammateLeaf(NodeParameter<EntityHandle> teammate, NodeParameter<Fixed> distanceToSuccess = default)
    : AiPathfindingLeaf(distanceToSuccess)
{
    protected override FixedVec3? TryFoundNewTargetPosition(in TreeUpdate tree, in BTContext mind)
    {
        var (frame, hero) = (tree.Frame, mind.Hero);
        if (PositionOf(frame, teammate.Of(tree)) is not { } fallen || frame.Find(hero.heroConfig) is not { } config)
            return null;
        var radius = frame.Find(config.respawnComponentConfig)!.parameters.At(hero.heroLevel)[ParameterType.Radius];
        return RandomPointAround(frame, mind, fallen, radius);
    }
}

/// <summary>Without a target the bot strolls around its own position.</summary>
public class RandomMoveAroundTargetLeaf(
    NodeParameter<EntityHandle> target, NodeParameter<Fixed> radius, NodeParameter<Fixed> distanceToSuccess = default)
    : AiPathfindingLeaf(distanceToSuccess)
{
    protected sealed override FixedVec3? TryFoundNewTargetPosition(in TreeUpdate tree, in BTContext mind) =>
        RandomPointAround(tree.Frame, mind, PositionOf(tree.Frame, target.Of(tree)) ?? mind.Position, radius.Of(tree));
}
