namespace Cairnfall.Sim;

// Graph actions that run or leap at the prey without a path.

/// <summary>Runs in a straight line. The speed is not restored afterwards.</summary>
public sealed class MoveToDirection(NodeParameter<Fixed> attackSpeed, NodeParameter<FixedVec3> direction) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        AI.SetMovementDirection(frame, entity, direction.Of(frame, entity).XZ);
        frame.Get<MovingObject>(entity).standardMovement.baseSpeed = attackSpeed.Of(frame, entity);
    }
}

public sealed class FindChargeMoveDirection(BlackboardKey<FixedVec3> outChargeDirection) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) =>
        BlackboardUtils.Set(frame, entity, outChargeDirection, mind.Npc.attackingData.dirToTarget);
}

/// <summary>Works out the end of a charge, beyond the target's last known position, and its duration in seconds.</summary>
public sealed class FindChargeTargetPosition(
    NodeParameter<Fixed> chargeOvershoot, NodeParameter<Fixed> minimumChargeDistance,
    BlackboardKey<FixedVec3> outChargePosition, BlackboardKey<Fixed> outDuration) : MachineAction<AIContext>
{
    /// <summary>How far off the nav mesh the end may lie, in units.</summary>
    private static readonly Fixed Snap = 2;

    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        var lastSeen = mind.Npc.targetMemory.lastKnowPosition;
        var end = lastSeen + mind.Npc.attackingData.dirToTarget * chargeOvershoot.Of(frame, entity);
        if (frame.GetNavMesh() is { } mesh && mesh.TryGetClosest(end, Snap, mind.Npc.navMeshMask, out var closest))
            end = closest;
        else
        {
            SimLog.Log("Charge target not on navmesh! Setting default target position");
            end = lastSeen;
        }
        var way = Fixed.Max(FixedVec3.Distance(mind.Transform.Position, end), minimumChargeDistance.Of(frame, entity));
        BlackboardUtils.Set(frame, entity, outChargePosition, end);
        BlackboardUtils.Set(frame, entity, outDuration, way / frame.Get<MovingObject>(entity).standardMovement.baseSpeed);
    }
}
