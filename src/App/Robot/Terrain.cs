using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// The robot's view of the navigation mesh: where it can stand, and paths.
internal sealed class Terrain
{
    /// Within this many units a corner counts as reached.
    private const float Near = 0.3f;

    private readonly FixedVec3[] corners = new FixedVec3[32];
    private SimNavMesh ground = null!;
    private long regions;

    /// The far end of the last loaded module.
    public Vector2 Exit { get; private set; }

    /// False while the map is being changed.
    public bool Look(Frame frame)
    {
        if (frame.GetNavMesh() is not { } mesh)
            return false;
        ground = mesh;
        regions = frame.NavigationRegions;
        Exit = frame.JexResolveList(frame.Global.DynamicMapData.modules)[^1].exitPosition.ToFixedVec3.XZ.ToStage();
        return true;
    }

    public bool IsGround(Vector2 place) => ground.Contains(At(place), regions);

    /// The next corner of the path from `here` to `there`.
    public Vector2 Lead(Vector2 here, Vector2 there)
    {
        ground.FindPath(At(here), At(there), regions, corners, out var count);
        for (var i = 0; i < count - 1; i++)
        {
            var (corner, next) = (corners[i].XZ.ToStage(), corners[i + 1].XZ.ToStage());
            if (Vector2.Distance(corner, here) > Near && !IsBetween(here, corner, next))
                return corner;
        }
        return there;
    }

    /// Whether the robot is already between two corners, so that it does not walk back to the first.
    private static bool IsBetween(Vector2 here, Vector2 corner, Vector2 next)
    {
        const float almostOpposite = -0.95f;
        return Vector2.Dot(Vector2.Normalize(corner - here), Vector2.Normalize(next - here)) < almostOpposite;
    }

    private static FixedVec3 At(Vector2 place) => FixedVec2.FromStage(place).OnGround;
}
