namespace Cairnfall.Sim;

/// <summary>The base of actions that walk somewhere. A new target is chosen on arrival, when stuck, or when the path is rejected.</summary>
public abstract class PathfindingAIAction : MachineAction<AIContext>
{
    /// <summary>How far off the nav mesh a target may lie, in units.</summary>
    private static readonly Fixed Snap = 3;

    public sealed override void Update(Frame frame, EntityHandle entity, in AIContext mind)
    {
        if (!frame.TryGet<NavPathfinder>(entity, out var pathfinder)
            || !NeedsNewTarget(frame, entity, pathfinder.Value, ref mind.Ai)
            || GetNewTargetPosition(frame, entity, mind) is not { } target)
            return;
        SetTargetPosition(frame, entity, ref pathfinder.Value, mind.Npc, target);
        mind.Ai.forceRefreshPath = false;
    }

    /// <summary>Null keeps the current path.</summary>
    protected abstract FixedVec3? GetNewTargetPosition(Frame frame, EntityHandle entity, in AIContext mind);

    protected static FixedVec3? PositionOf(Frame frame, EntityHandle entity) =>
        frame.TryGet<SimTransform>(entity, out var transform) ? transform.Value.Position : null;

    private static bool NeedsNewTarget(Frame frame, EntityHandle entity, in NavPathfinder pathfinder, ref AI ai) =>
        ThereIsNoTargetPoint(pathfinder) || ai.forceRefreshPath || SimulationHacks.uHacks.IsNotMoving(frame, entity, ref ai);

    private static bool ThereIsNoTargetPoint(in NavPathfinder pathfinder) => !pathfinder.IsActive;

    /// <summary>A target off the mesh, such as one behind a wall, is no error: the search fails and a new target is chosen.</summary>
    private static void SetTargetPosition(Frame frame, EntityHandle entity, ref NavPathfinder pathfinder, in Npc npc, FixedVec3 position)
    {
        if (pathfinder.IsActive && position == pathfinder.Target)
            return;
        if (frame.GetNavMesh() is { } mesh && mesh.TryGetClosest(position, Snap, npc.navMeshMask, out var closest))
            position = closest;
        else
            SimLog.Log(frame, $" {entity} Target position: {position} was not on NavMesh! Check if navmesh is properly baked!!!");
        pathfinder.SetTarget(position);
    }
}
