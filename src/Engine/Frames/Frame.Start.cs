namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    public const int TicksPerSecond = 30;

    /// <summary>Frame 0 of a match: every system has set itself up, in list order, and the first tick can run.</summary>
    public static Frame Start(Match match)
    {
        var frame = new Frame(match);
        frame.Engine.Alive.Add(0);
        frame.Engine.Map = match.Config.Map;
        frame.Engine.RngSession = new SimRandom(match.Config.Seed);
        frame.Engine.DeltaTime = Fixed.Ratio(1, TicksPerSecond);
        for (var i = 0; i < match.Systems.Count; i++)
            frame.Engine.EnabledSystems.Set(i);
        for (var i = 0; i < match.Systems.Count; i++)
            match.Systems[i].OnInit(frame);
        return frame;
    }

    /// <summary>Shifts every world position in the frame along with the map.</summary>
    public void ShiftWorld(FixedVec3 shift)
    {
        foreach (var transform in Each<SimTransform>())
            transform.Value.Position += shift;
        foreach (var type in ComponentTypes.All)
        {
            if (!type.HasPlaces)
                continue;
            var holders = new SlotWalk(this, type.Index);
            while (holders.MoveNext())
                type.Shift(this, memory.Place(type, holders.Slot), shift);
        }
        GlobalRecord.Shift(this, shift);
        Physics.ForgetPlaces();
    }
}
