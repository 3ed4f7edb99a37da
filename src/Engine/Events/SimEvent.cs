namespace Cairnfall.Engine;

/// Base of events, which tell the application what happened in a tick. Events are pooled: do not keep one after its delivery.
public abstract class SimEvent
{
    /// The number of the event's class.
    public int Id { get; internal set; }

    public EventFlags Flags { get; internal set; }
    public int Tick { get; internal set; }

    /// The hash of the fields, which identifies the same event when its tick is simulated again.
    internal int FieldHash { get; set; }
}

[Flags]
public enum EventFlags { Synced = 1, Server = 2, Client = 4 }

/// Numbers an event class. Generated code makes its raiser, frame.Events.&lt;name without "Event"&gt;.
[AttributeUsage(AttributeTargets.Class)]
public sealed class EventIdAttribute(int id) : Attribute
{
    public int Id { get; } = id;

    /// Raised in verified ticks only.
    public bool Synced { get; init; }

    /// Declared with a number, but no rule raises it.
    public bool NeverRaised { get; init; }
}
