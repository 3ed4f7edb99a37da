namespace Cairnfall.Sim;

/// <summary>An event about one entity, dispatched to that entity's views.</summary>
[EventId(35, NeverRaised = true)]
public abstract class EventDispatchable : SimEvent
{
    public EntityHandle objectRef;

    public override EventKey? Key => new(objectRef);
}
