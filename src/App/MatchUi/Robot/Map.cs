using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App;

/// The ground as a player knows it: where one can stand, and which way leads somewhere.
internal sealed class Map
{
    private const float Near = 1;

    private readonly FixedVec3[] corners = new FixedVec3[32];
    private Frame frame = null!;
    private SimNavMesh? ground;
    private Queue<Vector2> way = [];
    private Vector2 wayTo;

    /// The far end of the last module that is loaded.
    public Vector2 Exit { get; private set; }

    public bool Open(Frame frame)
    {
        this.frame = frame;
        ground = frame.GetNavMesh();
        Exit = frame.JexResolveList(frame.Global.DynamicMapData.modules)[^1].exitPosition.ToFixedVec3.XZ.ToStage();
        return ground != null;
    }

    public bool IsGround(Vector2 place) => ground!.Contains(At(place), frame.NavigationRegions);

    /// The next corner on the way there.
    public Vector2 Lead(Vector2 from, Vector2 to)
    {
        while (way.TryPeek(out var corner) && Vector2.Distance(corner, from) < Near)
            way.Dequeue();
        if (way.Count == 0 || Vector2.Distance(to, wayTo) > 2)
        {
            ground!.FindPath(At(from), At(to), frame.NavigationRegions, corners, out var count);
            way = new(corners[..count].Select(corner => corner.XZ.ToStage()).SkipWhile(corner => Vector2.Distance(corner, from) < Near));
            wayTo = to;
        }
        return way.Count > 1 ? way.Peek() : to;
    }

    private static FixedVec3 At(Vector2 place) => FixedVec2.FromStage(place).OnGround;
}
