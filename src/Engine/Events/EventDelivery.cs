namespace Cairnfall.Engine;

/// Tells the world outside what happened, and everything once: a tick that is simulated again says the same again.
internal sealed class EventDelivery
{
    private readonly record struct Said(int Tick, int Event, int FieldHash);

    private readonly Dispatcher<SimEvent> listeners;
    private readonly HashSet<Said> said = [];

    /// Nothing new comes from ticks up to this one.
    private int finalTick;

    // PERF: made once, because a tick makes no garbage.
    private readonly Action<SimEvent> deliver;
    private readonly Predicate<Said> isFinal;

    public EventDelivery(Dispatcher<SimEvent> listeners)
    {
        this.listeners = listeners;
        deliver = Deliver;
        isFinal = one => one.Tick <= finalTick;
    }

    /// After a tick, in the order in which things happened.
    public void Deliver(EventQueue queue, int verifiedTick)
    {
        queue.Deliver(deliver);
        finalTick = verifiedTick;
        said.RemoveWhere(isFinal);
    }

    /// A match begins with this tick, or goes on from it.
    public void Begin(int tick)
    {
        finalTick = tick - 1;
        said.Clear();
    }

    private void Deliver(SimEvent raised)
    {
        if (raised.Tick > finalTick && said.Add(new Said(raised.Tick, raised.Id, raised.FieldHash)))
            listeners.Send(raised);
    }
}
