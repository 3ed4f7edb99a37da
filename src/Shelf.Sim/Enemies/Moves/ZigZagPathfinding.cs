/*
 * Picks the next point of a zigzag walk toward the target: one leg, turned off the straight line
 * to the side opposite the last, which a ZigZagPathfindingMemory component on the entity remembers
 * between calls.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Approaches the target in legs to alternating sides. The first leg draws its angle and length twice.</summary>
public sealed class ZigZagPathfinding(
    NodeParameter<EntityHandle> target, NodeParameter<Fixed> angle, NodeParameter<Fixed> length, NodeParameter<Fixed> randomPower)
    : PathfindingAIAction
{
    protected override FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind)
    {
        var power = randomPower.Of(frame, entity);
        // With angle 30 and power 0.2 the turn lies between 24 and 36 degrees.
        var turn = angle.Of(frame, entity) * mind.Npc.npcRNG.NextFixed(1 - power, 1 + power);
        var leg = length.Of(frame, entity) * mind.Npc.npcRNG.NextFixed(1 - power, 1 + power);
        if (!frame.TryGet<ZigZagPathfindingMemory>(entity, out var memory))
        {
            frame.Set(entity, new ZigZagPathfindingMemory { lastSide = Side.Left });
            return GetNewTargetPosition(frame, entity, mind);
        }
        if (PositionOf(frame, target.Of(frame, entity)) is not { } goal)
            return null;
        // Negating the stored side mirrors the turn. Without a goal the method returns before
        // this, so the side is kept for the next leg.
        var side = -(int)memory.Value.lastSide;
        memory.Value.lastSide = (Side)side;
        return mind.Transform.Position + FixedQuat.FromYaw(turn * side) * (goal - mind.Transform.Position).Normalized * leg;
    }
}
