namespace Cairnfall.Engine;

/// <summary>Delivers events to the application exactly once, although a tick that is simulated again raises them again.</summary>
internal sealed class EventDelivery
{
    private readonly Dispatcher<SimEvent> listeners;
    private readonly EventRevisions revisions;
    private readonly HashSet<Raising> known;

    /// <summary>The last verified tick before the ticks being delivered; no new events come from ticks up to it.</summary>
    private int finalTick = -1;
    private int verifiedTick;

    // PERF: cached delegates, because a tick must not allocate.
    private readonly Action<SimEvent> deliver;
    private readonly Predicate<Raising> isFinal;

    public EventDelivery(Dispatcher<SimEvent> listeners, Action<Type, EventKey> revoke, bool isShared)
    {
        this.listeners = listeners;
        known = new(isShared ? EventQueue.ExpectedEvents : SlotSet.Capacity);
        revisions = new EventRevisions(revoke, isShared ? EventQueue.ExpectedEvents : 0);
        deliver = Deliver;
        isFinal = one => one.Tick <= finalTick;
    }

    /// <summary>Delivers in the order of raising, after a tick. With isReplay, the queue holds the events of all predicted ticks.</summary>
    public void Deliver(EventQueue queue, int verifiedTick, bool isReplay)
    {
        this.verifiedTick = verifiedTick;
        if (isReplay)
            revisions.Doubt(queue, known);
        queue.Deliver(deliver);
        finalTick = verifiedTick;
        known.RemoveWhere(isFinal);
        revisions.Settle(verifiedTick);
    }

    /// <summary>Drops the queued events, for ticks that are played unseen.</summary>
    public void Skip(EventQueue queue, int verifiedTick)
    {
        finalTick = verifiedTick;
        queue.Deliver(deliver);
    }

    private void Deliver(SimEvent raised)
    {
        if (raised.Tick > finalTick && known.Add(Raising.Of(raised)) && revisions.IsNews(raised, verifiedTick))
            listeners.Send(raised);
    }
}
