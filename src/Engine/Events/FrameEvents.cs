namespace Cairnfall.Engine;

/// The raisers of all events of one frame; generated code extends it.
public readonly struct FrameEvents(Frame frame)
{
    public Frame Frame { get; } = frame;

    /// An event of this class from the pool, for a generated raiser to fill. Null when it may not be raised now.
    public T? Take<T>(int id, EventFlags flags) where T : SimEvent, new()
    {
        if ((flags & EventFlags.Synced) != 0 && !Frame.IsVerified)
            return null;
        var raised = Frame.Match.Events.Take<T>(id);
        raised.Id = id;
        raised.Flags = flags;
        raised.Tick = Frame.Number;
        return raised;
    }

    public T Queue<T>(T raised, int fieldHash) where T : SimEvent
    {
        raised.FieldHash = fieldHash;
        Frame.Match.Events.Queue(raised);
        return raised;
    }
}
