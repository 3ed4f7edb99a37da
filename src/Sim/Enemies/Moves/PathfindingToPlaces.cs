namespace Cairnfall.Sim;

// Pathfinding actions that take an enemy to an entity or a place.

public partial struct PatrolPathfindingMemory : IComponent
{
    [WorldPosition] public NullVector3 patrolPoint;
    public FrameBool shouldBeSpawnPointNext;
}

public class ChasePathfinding(NodeParameter<EntityHandle> target) : PathfindingAIAction
{
    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind) =>
        PositionOf(frame, target.Of(frame, entity));
}

/// <summary>The same as ChasePathfinding; graphs use it to follow a friend.</summary>
public sealed class FollowPathfinding(NodeParameter<EntityHandle> target) : ChasePathfinding(target);

/// <summary>Walks to random places around the spawn point.</summary>
public sealed class ExplorePathfinding(NodeParameter<Fixed> radius) : PathfindingAIAction
{
    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind) =>
        frame.GetNavMesh() is { } mesh
        && mesh.TryGetRandom(mind.Ai.spawnPoint, radius.Of(frame, entity), ref mind.Ai.aiRng, frame.NavigationRegions, out var point)
            ? point
            : null;
}
