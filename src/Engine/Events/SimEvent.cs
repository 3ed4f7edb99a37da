namespace Cairnfall.Engine;

/// Tells the world outside what happened in a tick. It belongs to a pool: nobody keeps it after its delivery.
public abstract class SimEvent
{
    /// What the event's class is numbered, and when its tick must be final before it may be raised.
    public int Id { get; internal set; }

    public EventFlags Flags { get; internal set; }
    public int Tick { get; internal set; }

    /// Of the fields alone: it tells whether a tick that is simulated again says the same thing again.
    internal int FieldHash { get; set; }
}

[Flags]
public enum EventFlags { Synced = 1, Server = 2, Client = 4 }

/// Numbers an event class. Generated code makes its raiser, frame.Events.&lt;name without "Event"&gt;.
[AttributeUsage(AttributeTargets.Class)]
public sealed class EventIdAttribute(int id) : Attribute
{
    public int Id { get; } = id;

    /// Raised in final ticks only.
    public bool Synced { get; init; }

    /// Has a number and a class, and no rule that raises it.
    public bool NeverRaised { get; init; }
}
