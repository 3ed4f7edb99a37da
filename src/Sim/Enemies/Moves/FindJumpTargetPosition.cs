namespace Cairnfall.Sim;

public partial struct JumpTargetMemory : IComponent
{
    /// <summary>The latest landing point that the search chose.</summary>
    [WorldPosition] public NullVector3 lastJumpPosition;
}

/// <summary>Draws a landing point on a circle around the enemy. If all draws fail: the previous point, at first the spawn point.</summary>
public sealed class FindJumpTargetPosition(
    NodeParameter<Fixed> radius, BlackboardKey<FixedVec3> outJumpPos, BlackboardKey<bool> outJumpPosFound) : MachineAction<AIContext>
{
    private const int Tries = 6, EveryLayer = -1;
    private static readonly FixedVec3 BarrierHeight = new(0, Fixed.Half, 0);

    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (frame.HasNot<JumpTargetMemory>(entity))
            frame.Set(entity, new JumpTargetMemory { lastJumpPosition = mind.Ai.spawnPoint });
        ref var memory = ref frame.Get<JumpTargetMemory>(entity);
        var reach = new FixedVec2(radius.Of(frame, entity), 0);
        for (var i = 0; i < Tries; i++)
        {
            var candidate = mind.Transform.Position + reach.Rotated(mind.Npc.npcRNG.NextFixed(0, 2 * Fixed.Pi)).OnGround;
            if (!IsFree(frame, entity, mind.Npc, candidate) || IsBarred(frame, mind.Transform.Position, candidate))
                continue;
            memory.lastJumpPosition = candidate;
            break;
        }
        BlackboardUtils.Set(frame, entity, outJumpPos, memory.lastJumpPosition.target);
        BlackboardUtils.Set(frame, entity, outJumpPosFound, true);
    }

    /// <summary>Whether a shut gate or a barrier beside it stops the leap. The mesh cannot tell: a boss may use its whole module.</summary>
    internal static bool IsBarred(Frame frame, FixedVec3 start, FixedVec3 to) =>
        frame.Physics.Line(
            (start with { Y = to.Y }) + BarrierHeight, to + BarrierHeight, LayerUtils.GetBlocksAllMask(frame),
            QueryFlags.All | QueryFlags.FirstOnly).Count > 0;

    /// <summary>The place is walkable and no frog sits there.</summary>
    private static bool IsFree(Frame frame, EntityHandle entity, in Npc npc, FixedVec3 place)
    {
        if (frame.GetNavMesh()?.Contains(place, npc.navMeshMask) != true || !frame.TryGet<SimCollider>(entity, out var body))
            return false;
        foreach (ref readonly var hit in frame.Physics.Overlap(
            SimShape.Sphere(body.Value.Shape.BoundingRadius), place, FixedQuat.Identity, EveryLayer))
        {
            if (frame.Has<FrogBossNpc>(hit.Entity))
                return false;
        }
        return true;
    }
}
