namespace Cairnfall.Engine;

/// Events on their way from the rules to the world outside, and the pool they come from and go back to.
public sealed class EventQueue
{
    private readonly Dictionary<int, Stack<SimEvent>> pool = [];
    private readonly List<SimEvent> queued = [];

    internal T Take<T>(int id) where T : SimEvent, new() =>
        pool.TryGetValue(id, out var free) && free.TryPop(out var used) ? (T)used : new T();

    internal void Queue(SimEvent raised) => queued.Add(raised);

    /// Hands over what was raised since the last call, in order, and takes the objects back.
    public void Deliver(Action<SimEvent> listener)
    {
        for (var i = 0; i < queued.Count; i++)
        {
            listener(queued[i]);
            if (!pool.TryGetValue(queued[i].Id, out var free))
                pool[queued[i].Id] = free = [];
            free.Push(queued[i]);
        }
        queued.Clear();
    }
}
