/*
 * Each action hands PathfindingAIAction a destination through GetNewTargetPosition: a parameter's
 * value, the spawn point, the entity's own position or an end of a patrol. The first three keep no
 * state. The patrol stores its second point and whose turn is next in a PatrolPathfindingMemory
 * component on the entity.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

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

/// <summary>
/// Walks back and forth between the spawn point and a second point that is chosen once. X and Y are the least and the greatest distance
/// between the two.
/// </summary>
public sealed class PatrolPathfinding(NodeParameter<FixedVec2> patrolMinMaxDistance) : PathfindingAIAction
{
    private const int Tries = 3;

    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind)
    {
        // The search runs only while the component is missing, so its outcome is kept, even when
        // no point was found.
        if (frame.HasNot<PatrolPathfindingMemory>(entity))
            frame.Set(entity, new PatrolPathfindingMemory { patrolPoint = FindPatrolPoint(frame, entity, mind) });
        ref var memory = ref frame.Get<PatrolPathfindingMemory>(entity);
        if (!memory.patrolPoint.isAvailable)
            return null;
        var target = memory.shouldBeSpawnPointNext ? mind.Ai.spawnPoint : memory.patrolPoint.target;
        // Flips at each call, not on arrival. The flag starts false, so the patrol point comes
        // first, then the spawn point.
        memory.shouldBeSpawnPointNext = !memory.shouldBeSpawnPointNext;
        return target;
    }

    private NullVector3 FindPatrolPoint(Frame frame, EntityHandle entity, in AIContext mind)
    {
        var distance = patrolMinMaxDistance.Of(frame, entity);
        var found = default(NullVector3);
        // Stops at the first point at least X away, and at once without a mesh. With X = 4,
        // distances of 2, 3 and 6 give the third point; 2, 3 and 1 also give the third, as the
        // last one found.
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
