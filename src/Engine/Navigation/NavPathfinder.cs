using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// Finds and follows a path to a target on the navigation mesh. It only reports directions; it does not move its entity.
public partial struct NavPathfinder : IComponent
{
    public AssetId<NavAgentConfig> Config;

    /// The last target; still readable when the path has ended.
    [WorldPosition] public FixedVec3 Target;

    internal PathState State;
    internal NavWaypoints Corners;
    internal int CornerCount;

    /// One bit for every corner at the far end of a link, which may cross a gap in the mesh.
    internal int Leaps;

    /// The path has more corners than fit here; the rest is searched at the last of them.
    internal FrameBool GoesOn;

    internal NavSteering Steering;

    /// Following a path, or about to search one. False once it has arrived, failed or been stopped.
    public readonly bool IsActive => State != PathState.Idle;

    /// The known corners of the path.
    [UnscopedRef]
    public readonly ReadOnlySpan<FixedVec3> Waypoints => ((ReadOnlySpan<FixedVec3>)Corners)[..CornerCount];

    /// The index of the corner that it walks to.
    public int WaypointIndex { get; internal set; }

    internal readonly bool IsAtLast => WaypointIndex == CornerCount - 1 && !GoesOn;
    internal readonly bool IsLeaping => (Leaps >> WaypointIndex & 1) != 0;
    internal readonly bool IsBeforeLink => (Leaps >> WaypointIndex + 1 & 1) != 0;
    internal readonly FixedVec3? Next => WaypointIndex + 1 < CornerCount ? Corners[WaypointIndex + 1] : null;

    /// The path is searched in the next navigation step.
    public void SetTarget(FixedVec3 point)
    {
        Target = point;
        State = PathState.Searching;
    }

    /// Ends the path. An active agent gets a zero direction at once; an idle one gets nothing.
    public void Stop(Frame frame, EntityHandle entity)
    {
        if (!IsActive)
            return;
        this = new NavPathfinder { Config = Config, Target = Target };
        Head(frame, entity, FixedVec2.Zero);
    }

    internal bool Search(SimNavMesh mesh, FixedVec3 from, long regions)
    {
        var result = mesh.FindPath(from, Target, regions, Corners, out CornerCount, out Leaps);
        WaypointIndex = 0;
        GoesOn = result == PathResult.TooLong;
        State = PathState.Walking;
        return result is PathResult.Found or PathResult.TooLong;
    }

    internal static void Head(Frame frame, EntityHandle entity, FixedVec2 direction)
    {
        foreach (var system in frame.Answering<INavigationMove>())
            system.OnAgentMove(frame, entity, direction);
    }
}

internal enum PathState { Idle, Searching, Walking }

[InlineArray(Capacity)]
public partial struct NavWaypoints
{
    public const int Capacity = 8;

    [WorldPosition] private FixedVec3 first;
}
