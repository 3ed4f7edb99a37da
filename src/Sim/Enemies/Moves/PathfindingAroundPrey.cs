namespace Cairnfall.Sim;

// Pathfinding actions that move an enemy around its target. Angles are in degrees.

public enum Side { Left = -1, Right = 1 }

public partial struct ZigZagPathfindingMemory : IComponent
{
    public Side lastSide;
}

/// <summary>Moves away from the target, at least the given distance when there is room.</summary>
public sealed class MoveAwayPathfinding(NodeParameter<EntityHandle> target, NodeParameter<Fixed> disiredDistance) : PathfindingAIAction
{
    private const int Tries = 5;

    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (PositionOf(frame, target.Of(frame, entity)) is not { } danger || frame.GetNavMesh() is not { } mesh)
            return null;
        var radius = FixedVec3.Distance(danger, mind.Transform.Position);
        var (best, farthest) = (default(FixedVec3?), radius);
        for (var i = 0; i < Tries; i++)
        {
            if (!mesh.TryGetRandom(mind.Transform.Position, radius, ref mind.Ai.aiRng, mind.Npc.navMeshMask, out var point))
                continue;
            var distance = FixedVec3.Distance(danger, point);
            if (distance > disiredDistance.Of(frame, entity))
                return point;
            if (distance > farthest)
                (best, farthest) = (point, distance);
        }
        return best;
    }
}

/// <summary>Circles to another side of the target.</summary>
public sealed class StrafePathfinding(
    NodeParameter<EntityHandle> target, NodeParameter<Fixed> minStrafeDistance, NodeParameter<Fixed> maxStrafeDistance)
    : PathfindingAIAction
{
    private const int LeastAngle = 10, MostAngle = 90;

    /// <summary>A random place at a new distance from the middle, to the left or right of the present position.</summary>
    public static FixedVec3 FindStrafeTarget(ref SimRandom luck, FixedVec3 position, FixedVec3 middle, Fixed min, Fixed max)
    {
        var side = luck.Next() < Fixed.Half ? -1 : 1;
        var angle = luck.NextInt(LeastAngle, MostAngle);
        return middle + FixedQuat.FromYaw(side * angle) * (position - middle).Normalized * luck.NextFixed(min, max);
    }

    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (PositionOf(frame, target.Of(frame, entity)) is not { } middle)
            return null;
        return FindStrafeTarget(
            ref mind.Npc.npcRNG, mind.Transform.Position, middle, minStrafeDistance.Of(frame, entity), maxStrafeDistance.Of(frame, entity));
    }
}
