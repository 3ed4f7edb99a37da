namespace Cairnfall.Sim;

// Pathfinding actions that take an enemy to an entity or a place.

public struct PatrolPathfindingMemory : IComponent
{
    [WorldPosition] public NullVector3 patrolPoint;
    public FrameBool shouldBeSpawnPointNext;
}

/// Walks to an entity.
public class ChasePathfinding(NodeParameter<EntityHandle> target) : PathfindingAIAction
{
    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind) =>
        PositionOf(frame, target.Of(frame, entity));
}

/// The same walk, for a graph that follows a friend.
public sealed class FollowPathfinding(NodeParameter<EntityHandle> target) : ChasePathfinding(target);

public sealed class BlackboardTargetPathfinding(NodeParameter<FixedVec3> chargeTarget) : PathfindingAIAction
{
    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind) =>
        chargeTarget.Of(frame, entity);
}

public sealed class SpawnPointPathfinding : PathfindingAIAction
{
    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind) => mind.Ai.spawnPoint;
}

public sealed class StandPathfinding : PathfindingAIAction
{
    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind) => mind.Transform.Position;
}

/// Walks to random places around the spawn point.
public sealed class ExplorePathfinding(NodeParameter<Fixed> radius) : PathfindingAIAction
{
    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind) =>
        frame.GetNavMesh() is { } mesh
        && mesh.TryGetRandom(mind.Ai.spawnPoint, radius.Of(frame, entity), ref mind.Ai.aiRng, frame.NavigationRegions, out var point)
            ? point
            : null;
}

/// Walks back and forth between the spawn point and a second point that is chosen once. X and Y are the least and the greatest distance
/// between the two.
public sealed class PatrolPathfinding(NodeParameter<FixedVec2> patrolMinMaxDistance) : PathfindingAIAction
{
    private const int Tries = 3;

    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (frame.HasNot<PatrolPathfindingMemory>(entity))
            frame.Set(entity, new PatrolPathfindingMemory { patrolPoint = FindPatrolPoint(frame, entity, mind) });
        ref var memory = ref frame.Get<PatrolPathfindingMemory>(entity);
        if (!memory.patrolPoint.isAvailable)
            return null;
        var target = memory.shouldBeSpawnPointNext ? mind.Ai.spawnPoint : memory.patrolPoint.target;
        memory.shouldBeSpawnPointNext = !memory.shouldBeSpawnPointNext;
        return target;
    }

    private NullVector3 FindPatrolPoint(Frame frame, EntityHandle entity, in AIContext mind)
    {
        var distance = patrolMinMaxDistance.Of(frame, entity);
        var found = default(NullVector3);
        for (var i = 0; i < Tries && frame.GetNavMesh() is { } mesh; i++)
        {
            if (!mesh.TryGetRandom(mind.Ai.spawnPoint, distance.Y, ref mind.Ai.aiRng, mind.Npc.navMeshMask, out var point))
                continue;
            found = point;
            if (FixedVec3.Distance(point, mind.Ai.spawnPoint) >= distance.X)
                break;
        }
        return found;
    }
}
