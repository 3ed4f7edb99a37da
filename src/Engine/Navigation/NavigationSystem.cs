namespace Cairnfall.Engine;

/// <summary>
/// The navigation step: searches paths for agents with a new target and gives each active agent its direction. The direction is
/// derived from the current position in every step, since dashes, pushes and walls move agents too.
/// </summary>
public sealed class NavigationSystem : TickSystem
{
    /// <summary>A corner is passed this close to it, in units.</summary>
    private static readonly Fixed CornerReach = Fixed.Ratio(1, 4);

    /// <summary>In a crowd an agent need not touch a corner: within this many units it is enough to see the next one.</summary>
    private static readonly Fixed CornerSight = 2;

    /// <summary>Bodies are thinner than the clearance around obstacles, so an agent may walk this many units off the mesh.</summary>
    private static readonly Fixed Aside = 1;

    private const int TicksBetweenLooks = 8;

    private static readonly NavAgentConfig Ordinary = new();

    private readonly Crowd crowd = new();

    public override void OnInit(Frame frame) => frame.Engine.NavigationRegions = (int)NavRegions.All;

    public override void Update(Frame frame)
    {
        crowd.Gather(frame);
        var mesh = frame.NavMesh;
        foreach (var (entity, path, transform) in frame.Each<NavPathfinder, SimTransform>())
        {
            if (path.Value.State == PathState.Searching || mesh == null)
                Search(frame, mesh, entity, ref path.Value, transform.Value.Position);
            if (path.Value.State == PathState.Walking)
                Follow(frame, mesh!, entity, ref path.Value, transform.Value.Position);
        }
    }

    private static void Search(Frame frame, SimNavMesh? mesh, EntityHandle entity, ref NavPathfinder path, FixedVec3 from)
    {
        if (!path.IsActive || (mesh != null && path.Search(mesh, from, frame.NavigationRegions)))
            return;
        path.Stop(frame, entity);
        var reset = false;
        foreach (var system in frame.Answering<IPathSearchFailed>())
            system.OnPathSearchFailed(frame, entity, ref reset);
    }

    private void Follow(Frame frame, SimNavMesh mesh, EntityHandle entity, ref NavPathfinder path, FixedVec3 position)
    {
        var config = frame.Find(path.Config) ?? Ordinary;
        var ground = mesh.TryGetClosest(position, Aside, NavRegions.All, out var closest) ? closest.XZ : position.XZ;
        var body = crowd.IndexOf(entity);
        while (HasPassed(mesh, body, path, position.XZ, ground, config.Reach))
        {
            if (!Advance(frame, mesh, entity, ref path, position))
                return;
        }

        var corner = path.Waypoints[path.WaypointIndex].XZ;
        // An agent pushed out of sight of its corner searches again in the next step.
        if ((frame.Number + entity.Index) % TicksBetweenLooks == 0 && !path.IsLeaping && !mesh.IsStraight(ground, corner))
            path.State = PathState.Searching;

        var way = (corner - position.XZ).Normalized;
        if (body >= 0)
        {
            Span<Crowd.Body> others = stackalloc Crowd.Body[16];
            var around = new Surroundings(crowd[body], others[..crowd.Around(body, config.Speed * Surroundings.Horizon, others)]);
            way = path.Steering.Around(around, mesh, path.IsLeaping ? position.XZ : ground, way, config.Speed);
        }
        NavPathfinder.Head(frame, entity, way);
    }

    private bool HasPassed(SimNavMesh mesh, int body, in NavPathfinder path, FixedVec2 position, FixedVec2 ground, Fixed reach)
    {
        var corner = path.Waypoints[path.WaypointIndex].XZ;
        var distance = Ground.Distance(position, corner);
        if (path.IsAtLast)
            return distance <= reach || (body >= 0 && distance < Contentment(crowd[body], path.Steering) && crowd.IsTaken(body, corner));
        if (distance <= CornerReach || path.Next is not { } next)
            return distance <= CornerReach;

        // A walker that searches again halfway along a link must not turn back to the link's start.
        var isOnLink = path.IsBeforeLink && Ground.Distance(position, next.XZ) < Ground.Distance(corner, next.XZ);
        return (distance < CornerSight || isOnLink) && mesh.IsStraight(ground, next.XZ);
    }

    /// <summary>How far from an occupied target a walker stops: next to the occupant, or farther away if it is blocked.</summary>
    private static Fixed Contentment(in Crowd.Body body, in NavSteering steering) => body.Radius * (steering.IsHeld ? 6 : 3);

    /// <summary>Moves on to the next corner. False when the path has ended, or a listener has changed it.</summary>
    private static bool Advance(Frame frame, SimNavMesh mesh, EntityHandle entity, ref NavPathfinder path, FixedVec3 position)
    {
        var corner = path.Waypoints[path.WaypointIndex];
        var flags = path.IsAtLast ? WaypointFlags.Last : WaypointFlags.None;
        if (path.IsAtLast)
            path.Stop(frame, entity);
        var reset = false;
        foreach (var system in frame.Answering<IWaypointReached>())
            system.OnWaypointReached(frame, entity, corner, flags, ref reset);
        if (reset)
            path.Steering = default;
        if (path.State == PathState.Walking && ++path.WaypointIndex == path.CornerCount)
            Search(frame, mesh, entity, ref path, position);
        return path.State == PathState.Walking;
    }
}
