namespace Cairnfall.Engine;

/// Delivers events to the application exactly once, although a tick that is simulated again raises them again.
internal sealed class EventDelivery
{
    private readonly record struct Said(int Tick, int Event, int FieldHash);

    private readonly Dispatcher<SimEvent> listeners;
    private readonly HashSet<Said> said = [];

    /// The last verified tick; no new events come from ticks up to it.
    private int finalTick = -1;

    // PERF: cached delegates, because a tick must not allocate.
    private readonly Action<SimEvent> deliver;
    private readonly Predicate<Said> isFinal;

    public EventDelivery(Dispatcher<SimEvent> listeners)
    {
        this.listeners = listeners;
        deliver = Deliver;
        isFinal = one => one.Tick <= finalTick;
    }

    /// Called after a tick; delivers in the order of raising.
    public void Deliver(EventQueue queue, int verifiedTick)
    {
        queue.Deliver(deliver);
        finalTick = verifiedTick;
        said.RemoveWhere(isFinal);
    }

    /// Drops the queued events, for ticks that are played unseen.
    public void Skip(EventQueue queue, int verifiedTick)
    {
        finalTick = verifiedTick;
        queue.Deliver(deliver);
    }

    private void Deliver(SimEvent raised)
    {
        if (raised.Tick > finalTick && said.Add(new Said(raised.Tick, raised.Id, raised.FieldHash)))
            listeners.Send(raised);
    }
}
