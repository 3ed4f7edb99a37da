namespace Cairnfall.Sim;

/// <summary>Passes the results of navigation on to movement, sensors and graphs.</summary>
public sealed class NavMeshAgentMediator : SignalOnlySystem, INavigationMove, IWaypointReached, IPathSearchFailed
{
    /// <summary>Sent to the graph when the character reaches the end of its path.</summary>
    public static readonly MachineEvent TargetReached = new("TargetReached");

    public void OnAgentMove(Frame frame, EntityHandle entity, FixedVec2 direction)
    {
        if (frame.Has<AI>(entity))
            AI.SetMovementDirection(frame, entity, direction);
    }

    public void OnWaypointReached(Frame frame, EntityHandle entity, FixedVec3 waypoint, WaypointFlags flags, ref bool resetAgent)
    {
        var isTarget = (flags & WaypointFlags.Last) != 0;
        if (isTarget && frame.Has<AI>(entity) && frame.TryGet<NavPathfinder>(entity, out var pathfinder))
        {
            AI.SetMovementDirection(frame, entity, FixedVec2.Zero);
            pathfinder.Value.Stop(frame, entity);
            if (frame.Has<Npc>(entity) && frame.TryGet<StateMachineAgent>(entity, out var agent))
                agent.Value.Raise(frame, entity, TargetReached, new AIContext(frame, entity));
        }
        Report(frame, entity, isTarget, false);
    }

    public void OnPathSearchFailed(Frame frame, EntityHandle entity, ref bool resetAgent)
    {
        if (frame.Has<AI>(entity))
            AI.SetMovementDirection(frame, entity, FixedVec2.Zero);
        Report(frame, entity, false, true);
    }

    private static void Report(Frame frame, EntityHandle entity, bool targetReached, bool searchFailed)
    {
        if (frame.TryGet<PathfindingSensorComponent>(entity, out var sensor))
        {
            sensor.Value.targetReached = targetReached;
            sensor.Value.navMeshSearchFailed = searchFailed;
        }
    }
}
