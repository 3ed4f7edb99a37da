using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>Finds and follows a path to a target on the navigation mesh. It only reports directions; it does not move its entity.</summary>
public partial struct NavPathfinder : IComponent
{
    public AssetId<NavAgentConfig> Config;

    /// <summary>The last target; still readable when the path has ended.</summary>
    [WorldPosition] public FixedVec3 Target;

    internal PathState State;
    internal NavWaypoints Corners;
    internal int CornerCount;

    /// <summary>One bit for every corner at the far end of a link, which may cross a gap in the mesh.</summary>
    internal int Leaps;

    /// <summary>The path has more corners than fit here; the rest is searched at the last of them.</summary>
    internal FrameBool GoesOn;

    internal NavSteering Steering;

    /// <summary>Following a path, or about to search one. False once it has arrived, failed or been stopped.</summary>
    public readonly bool IsActive => State != PathState.Idle;

    /// <summary>The known corners of the path.</summary>
    [UnscopedRef]
    public readonly ReadOnlySpan<FixedVec3> Waypoints => ((ReadOnlySpan<FixedVec3>)Corners)[..CornerCount];

    /// <summary>The index of the corner that it walks to.</summary>
    public int WaypointIndex { get; internal set; }

    internal readonly bool IsAtLast => WaypointIndex == CornerCount - 1 && !GoesOn;
    internal readonly bool IsLeaping => (Leaps >> WaypointIndex & 1) != 0;
    internal readonly bool IsBeforeLink => (Leaps >> WaypointIndex + 1 & 1) != 0;
    internal readonly FixedVec3? Next => WaypointIndex + 1 < CornerCount ? Corners[WaypointIndex + 1] : null;

    /// <summary>The path is searched in the next navigation step.</summary>
    public void SetTarget(FixedVec3 point)
    {
        Target = point;
        State = PathState.Searching;
    }

    /// <summary>Ends the path. An active agent gets a zero direction at once; an idle one gets nothing.</summary>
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
