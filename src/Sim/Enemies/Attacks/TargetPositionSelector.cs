namespace Cairnfall.Sim;

/// <summary>
/// Sets the position and direction of the enemy's next attack. Both lie at the enemy's own height, even when the target
/// is in mid-jump: a shot aimed upward would never hit anything and never end.
/// </summary>
public sealed class TargetPositionSelector : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        ref var npc = ref mind.Npc;
        var target = BlackboardUtils.GetTargetEnemy(frame, entity);
        if (!target.IsValid && npc.targetMemory.target.IsValid && frame.HasNot<DeadObject>(npc.attackingData.target))
            target = npc.attackingData.target;
        var aim = frame.TryGet<SimTransform>(target, out var transform) ? transform.Value.Position : npc.targetMemory.lastKnowPosition;
        aim += GetLead(frame, npc, FixedVec2.Distance(mind.Transform.Position.XZ, aim.XZ));
        aim = aim with { Y = mind.Transform.Position.Y };

        npc.attackingData.targetPosition = aim;
        npc.attackingData.dirToTarget = (aim - mind.Transform.Position).Normalized;
        npc.attackingData.target = target;
        frame.Events.NpcPrepareRotation(entity);
    }

    /// <summary>The lead follows the movement of the previous attack's target, also when the target has changed since.</summary>
    private static FixedVec3 GetLead(Frame frame, in Npc npc, Fixed distance)
    {
        var strength = frame.Find(npc.npcConfig)!.predictionStrength;
        return strength > 0 && frame.TryGet<MovingObject>(npc.attackingData.target, out var mover)
            ? mover.Value.currentFrameMovement * distance * strength
            : FixedVec3.Zero;
    }
}
