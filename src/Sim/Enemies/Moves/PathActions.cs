namespace Cairnfall.Sim;

// Graph actions that control the current path.

/// <summary>Stops the character.</summary>
public sealed class StopPathfinder : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        AI.SetMovementDirection(frame, entity, FixedVec2.Zero);
        if (frame.TryGet<NavPathfinder>(entity, out var pathfinder))
            pathfinder.Value.Stop(frame, entity);
    }
}

/// <summary>Makes the next pathfinding action choose a new target.</summary>
public sealed class RejectCurrentPath : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) => mind.Ai.forceRefreshPath = true;
}

/// <summary>Rejects the path when the prey has left its end. The farther away the end is, the more the prey may have moved.</summary>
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

/// <summary>The character neither avoids others nor is avoided.</summary>
public sealed class DisableAvoidanceAgent : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (frame.TryGet<NavAvoidanceAgent>(entity, out var avoidance))
            avoidance.Value.Mask = 0;
    }
}

/// <summary>Makes a stuck enemy attack what is in front of it, if the graph finds anything to hit, and search a new path.</summary>
public sealed class TryClearTheWayFromDestructibles : MachineAction<AIContext>
{
    public static readonly MachineEvent ForceAttack = new("ForceAttack");

    public override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!SimulationHacks.uHacks.IsNotMoving(frame, entity, ref mind.Ai))
            return;
        // The test for being stuck answers only once, so the pathfinding action after this one would not hear of it.
        mind.Ai.forceRefreshPath = true;
        var ahead = mind.Transform.Rotation.Forward;
        mind.Npc.attackingData.targetPosition = mind.Transform.Position + ahead * 2;
        mind.Npc.attackingData.dirToTarget = ahead;
        mind.Agent.Raise(frame, entity, ForceAttack, mind);
    }
}
