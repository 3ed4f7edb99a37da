namespace Cairnfall.Sim;

/// Hands on where the paths of characters lead.
public sealed class NavMeshAgentMediator : SignalOnlySystem, INavigationMove, IWaypointReached, IPathSearchFailed
{
    public void OnAgentMove(Frame frame, EntityHandle entity, FixedVec2 direction) { }

    public void OnWaypointReached(Frame frame, EntityHandle entity, FixedVec3 waypoint, WaypointFlags flags, ref bool resetAgent) { }

    public void OnPathSearchFailed(Frame frame, EntityHandle entity, ref bool resetAgent) { }
}
