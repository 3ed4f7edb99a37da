using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// Leads its entity to a target over the walkable ground. It tells directions and moves nobody.
public struct NavPathfinder : IComponent
{
    public AssetId<NavAgentConfig> Config;

    /// Where it was last sent; stays readable when the way has ended.
    [WorldPosition] public FixedVec3 Target;

    internal PathState State;
    internal NavWaypoints Corners;
    internal int CornerCount;

    /// One bit for every corner that lies at the far end of a link: there need not be ground on the way to it.
    internal int Leaps;

    /// The way has more corners than are kept here. The rest is searched at the last of them.
    internal FrameBool GoesOn;

    internal NavSteering Steering;

    /// On its way, or about to search one. Reached, failed and stopped all end that.
    public readonly bool IsActive => State != PathState.Idle;

    /// The corners of the way, as far as they are known.
    [UnscopedRef]
    public readonly ReadOnlySpan<FixedVec3> Waypoints => ((ReadOnlySpan<FixedVec3>)Corners)[..CornerCount];

    /// The corner that it walks to now.
    public int WaypointIndex { get; internal set; }

    internal readonly bool IsAtLast => WaypointIndex == CornerCount - 1 && !GoesOn;
    internal readonly bool IsLeaping => (Leaps >> WaypointIndex & 1) != 0;
    internal readonly FixedVec3? Next => WaypointIndex + 1 < CornerCount ? Corners[WaypointIndex + 1] : null;

    /// The way is searched in the next navigation step.
    public void SetTarget(FixedVec3 point)
    {
        Target = point;
        State = PathState.Searching;
    }

    /// Ends the way. Who was walking is told at once to stand still; who was not is left alone.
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
        (WaypointIndex, GoesOn) = (0, result == PathResult.TooLong);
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
public struct NavWaypoints
{
    public const int Capacity = 8;

    [WorldPosition] private FixedVec3 first;
}
