using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>The robot's view of the navigation mesh: where it can stand, and paths.</summary>
internal sealed class Terrain
{
    /// <summary>Within this many units a corner counts as reached.</summary>
    private const float Near = 0.3f;

    private readonly FixedVec3[] corners = new FixedVec3[32];
    private SimNavMesh ground = null!;
    private long regions;

    /// <summary>The far end of the last loaded module.</summary>
    public Vector2 Exit { get; private set; }

    /// <summary>False while the map is being changed.</summary>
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

    /// <summary>The next corner of the path from `here` to `there`.</summary>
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

    /// <summary>Whether the robot is already between two corners, so that it does not walk back to the first.</summary>
    private static bool IsBetween(Vector2 here, Vector2 corner, Vector2 next)
    {
        const float almostOpposite = -0.95f;
        return Vector2.Dot(Vector2.Normalize(corner - here), Vector2.Normalize(next - here)) < almostOpposite;
    }

    private static FixedVec3 At(Vector2 place) => FixedVec2.FromStage(place).OnGround;
}
