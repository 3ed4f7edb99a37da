namespace Cairnfall.Sim;

// What enemies do about the path that they are on.

/// Stands still.
public sealed class StopPathfinder : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        AI.SetMovementDirection(frame, entity, FixedVec2.Zero);
        if (frame.TryGet<NavPathfinder>(entity, out var pathfinder))
            pathfinder.Value.Stop(frame, entity);
    }
}

/// The next pathfinding action chooses anew.
public sealed class RejectCurrentPath : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) => mind.Ai.forceRefreshPath = true;
}

/// Its path ends where its prey was when it set out. The farther away that is, the less it matters.
public sealed class NoticeEscape : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGet<NavPathfinder>(entity, out var path)
            || !frame.TryGet<SimTransform>(BlackboardUtils.GetTargetEnemy(frame, entity), out var prey))
            return;
        var distance = FixedVec3.Distance(mind.Transform.Position, prey.Value.Position);
        if (FixedVec3.Distance(path.Value.Target, prey.Value.Position) > Fixed.Max(1, distance / 4))
            mind.Ai.forceRefreshPath = true;
    }
}

public sealed class EnableAvoidanceAgent : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (frame.TryGet<NavAvoidanceAgent>(entity, out var avoidance))
            avoidance.Value.Mask = mind.Ai.avoidanceMask;
    }
}

/// It neither avoids nor is avoided.
public sealed class DisableAvoidanceAgent : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (frame.TryGet<NavAvoidanceAgent>(entity, out var avoidance))
            avoidance.Value.Mask = 0;
    }
}

/// Who is stuck wants to strike at what lies before him. Whether there is anything to strike at, the graph asks.
public sealed class TryClearTheWayFromDestructibles : MachineAction<AIContext>
{
    public static readonly MachineEvent ForceAttack = new("ForceAttack");

    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!SimulationHacks.uHacks.IsNotMoving(frame, entity, ref mind.Ai))
            return;
        var ahead = mind.Transform.Rotation.Forward;
        mind.Npc.attackingData.targetPosition = mind.Transform.Position + ahead * 2;
        mind.Npc.attackingData.dirToTarget = ahead;
        mind.Agent.Raise(frame, entity, ForceAttack, mind);
    }
}
