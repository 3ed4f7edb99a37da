namespace Cairnfall.Sim.Tests.Modes;

/// <summary>Scripted input: the hero walks to the nearest reachable enemy and strikes, holds capture points, and else walks on.</summary>
internal sealed class Walker
{
    /// <summary>
    /// Ticks after which a hero that has not moved gets a new path. It takes less to go back to a doorway's link, where a new path begins
    /// between two modules.
    /// </summary>
    private const int StuckPeriod = 2 * Frame.TicksPerSecond;

    private Queue<FixedVec3> way = [];
    private FixedVec3 wayTo, placeBefore;

    /// <summary>Call it when the world has shifted or the hero is off its way.</summary>
    public void Forget() => way.Clear();

    public InputData Decide(Frame frame, EntityHandle heroRef)
    {
        if (!frame.TryGet<SimTransform>(heroRef, out var hero))
            return default;
        var here = hero.Value.Position;
        if (frame.Number % StuckPeriod == 0)
            ReplanIfStuck(here);
        while (way.Count > 0 && FixedVec3.Distance(here, way.Peek()) < 1)
            way.Dequeue();
        var goal = FindGoal(frame, here);
        if (way.Count == 0 || FixedVec3.Distance(goal, wayTo) > 2)
            FindWay(frame, here, goal);
        var direction = (way.Peek() - here).XZ;
        return new() { attackPressed = true, movementPressed = true, movementAngle = InputData.DirectionToAngleWithSign(direction) };
    }

    /// <summary>Another hero, a dash or a teleport may have taken the hero off its way.</summary>
    private void ReplanIfStuck(FixedVec3 here)
    {
        if (FixedVec3.Distance(placeBefore, here) < 1)
            Forget();
        placeBefore = here;
    }

    /// <summary>The hero follows the path to its end, because modules are joined only by links.</summary>
    private void FindWay(Frame frame, FixedVec3 here, FixedVec3 goal)
    {
        Span<FixedVec3> corners = stackalloc FixedVec3[32];
        Assert.Equal(PathResult.Found, frame.GetNavMesh()!.FindPath(here, goal, frame.NavigationRegions, corners, out var count));
        way = new(corners[..count].ToArray());
        way.Enqueue(goal);
        wayTo = goal;
    }

    /// <summary>An active capture point, or the nearest enemy before the next shut gate, or else the end of the map.</summary>
    private static FixedVec3 FindGoal(Frame frame, FixedVec3 here)
    {
        if (CaptureTheObjectiveGameMode.GetClosestCapturePoint(frame, here) is { entityRef.IsValid: true } point)
            return point.position;
        var shut = Fixed.MaxValue;
        foreach (var (_, gate, place) in frame.Each<Gate, SimTransform>())
        {
            if (gate.Value.locked && place.Value.Position.Z > here.Z)
                shut = Fixed.Min(shut, place.Value.Position.Z);
        }
        var (nearest, goal) = (Fixed.MaxValue, frame.JexResolveList(frame.Global.DynamicMapData.modules)[^1].exitPosition.ToFixedVec3);
        foreach (var (npc, _, place) in frame.FilterAlive<Npc, SimTransform>())
        {
            var distance = FixedVec3.Distance(here, place.Value.Position);
            if (place.Value.Position.Z < shut && distance < nearest && frame.HasNot<AllyNPC>(npc))
                (nearest, goal) = (distance, place.Value.Position);
        }
        return goal;
    }
}
