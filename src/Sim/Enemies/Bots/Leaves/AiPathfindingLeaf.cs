namespace Cairnfall.Sim;

/// <summary>
/// The base of leaves that walk a bot somewhere. It succeeds on arrival or within distanceToSuccess (unless that is 0), and fails when
/// there is no target or no path. The walk itself goes on until another leaf changes or stops it.
/// </summary>
public abstract class AiPathfindingLeaf(NodeParameter<Fixed> distanceToSuccess) : TreeLeaf<BTContext>
{
    /// <summary>How far off the nav mesh a target may lie, in units.</summary>
    private static readonly Fixed Snap = 3;

    /// <summary>Whether the target is chosen anew in every update, and not only when the path has ended.</summary>
    protected virtual bool ContinuousPathUpdate => false;

    public sealed override void OnEnter(in TreeUpdate tree, in BTContext mind) => TryFoundAndSetTargetPosition(tree, mind);

    public override TreeStatus OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        if (!tree.Frame.TryGet<NavPathfinder>(tree.Entity, out var pathfinder))
            return TreeStatus.Running;
        ref var sensor = ref GetOrAddSensorComponent(tree);

        // The failure comes first: without a target of its own, the path is still that of the previous leaf.
        if (IsFailure(sensor))
            return TreeStatus.Failure;
        if (IsSuccess(pathfinder.Value, sensor, mind.Position, distanceToSuccess.Of(tree)))
            return TreeStatus.Success;
        if (!pathfinder.Value.IsActive || ContinuousPathUpdate)
            TryFoundAndSetTargetPosition(tree, mind);
        return TreeStatus.Running;
    }

    protected abstract FixedVec3? TryFoundNewTargetPosition(in TreeUpdate tree, in BTContext mind);

    protected static FixedVec3? PositionOf(Frame frame, EntityHandle entity) =>
        frame.TryGet<SimTransform>(entity, out var transform) ? transform.Value.Position : null;

    protected static FixedVec3? RandomPointAround(Frame frame, in BTContext mind, FixedVec3 center, Fixed radius) =>
        frame.GetNavMesh() is { } mesh && mesh.TryGetRandom(center, radius, ref mind.Ai.aiRng, frame.NavigationRegions, out var point)
            ? point
            : null;

    private static bool IsFailure(in PathfindingSensorComponent sensor) => sensor.navMeshSearchFailed;

    private static bool IsSuccess(in NavPathfinder pathfinder, in PathfindingSensorComponent sensor, FixedVec3 position, Fixed distance) =>
        sensor.targetReached || IsMinDistanceAchieved(pathfinder, position, distance);

    private static bool IsMinDistanceAchieved(in NavPathfinder pathfinder, FixedVec3 position, Fixed distance) =>
        pathfinder.IsActive && FixedVec3.Distance(position, pathfinder.Target) < distance;

    private void TryFoundAndSetTargetPosition(in TreeUpdate tree, in BTContext mind)
    {
        var target = TryFoundNewTargetPosition(tree, mind);
        GetOrAddSensorComponent(tree) = new PathfindingSensorComponent { navMeshSearchFailed = target == null };
        if (target is { } position)
            SetTargetPosition(tree.Frame, tree.Entity, ref mind.Bot, position);
    }

    private static ref PathfindingSensorComponent GetOrAddSensorComponent(in TreeUpdate tree)
    {
        if (tree.Frame.HasNot<PathfindingSensorComponent>(tree.Entity))
            tree.Frame.Set(tree.Entity, new PathfindingSensorComponent());
        return ref tree.Frame.Get<PathfindingSensorComponent>(tree.Entity);
    }

    /// <summary>A target off the mesh, such as a strafe point in a lake, is no error: the search fails and the tree moves on.</summary>
    private static void SetTargetPosition(Frame frame, EntityHandle entity, ref Bot bot, FixedVec3 position)
    {
        if (!frame.TryGet<NavPathfinder>(entity, out var pathfinder) || (pathfinder.Value.IsActive && position == pathfinder.Value.Target))
            return;
        if (frame.GetNavMesh() is { } mesh && mesh.TryGetClosest(position, Snap, NavMeshHelper.AllMask, out var closest))
            position = closest;
        else
            SimLog.Log(frame, $"Target position: {position} was not on NavMesh! Check if navmesh is properly baked!!!");
        pathfinder.Value.SetTarget(position);
        bot.pathfinderFrameNumber = frame.Number;
    }
}
