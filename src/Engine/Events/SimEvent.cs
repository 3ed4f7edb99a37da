namespace Cairnfall.Engine;

/// Base of events, which tell the application what happened in a tick. Events are pooled: do not keep one after its delivery.
public abstract class SimEvent
{
    /// In ticks: how far a rollback may move an event that still counts as the same one.
    public const int LongestShift = 6;

    /// The number of the event's class.
    public int Id { get; internal set; }

    public EventFlags Flags { get; internal set; }
    public int Tick { get; internal set; }

    /// The hash of the fields, which identifies the same event when its tick is simulated again.
    internal int FieldHash { get; set; }

    /// Identifies the same event of this class when a rollback has moved it or changed its other fields. Null for an event that
    /// reports a value: every version of it is delivered, and none is revoked.
    public virtual EventKey? Key => null;
}

/// What an event is about: an entity, or none, and a number that tells its variants apart.
public readonly record struct EventKey(EntityHandle Subject, int Detail = 0);

[Flags]
public enum EventFlags { Synced = 1, Server = 2, Client = 4 }

/// Numbers an event class. Generated code makes its raiser: frame.Events.GameOver for EventGameOver.
[AttributeUsage(AttributeTargets.Class)]
public sealed class EventIdAttribute(int id) : Attribute
{
    public int Id { get; } = id;

    /// Raised in verified ticks only.
    public bool Synced { get; init; }

    /// Declared with a number, but no rule raises it.
    public bool NeverRaised { get; init; }
}
