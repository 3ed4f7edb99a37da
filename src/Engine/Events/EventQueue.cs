namespace Cairnfall.Engine;

/// Events on their way from the rules to the world outside, and the pool they come from and go back to.
public sealed class EventQueue
{
    private readonly Dictionary<int, Stack<SimEvent>> pool = [];
    private readonly List<SimEvent> queued = [];

    internal T Take<T>(int id) where T : SimEvent, new() =>
        pool.TryGetValue(id, out var free) && free.TryPop(out var used) ? (T)used : new T();

    internal void Queue(SimEvent raised) => queued.Add(raised);

    /// Hands over what was raised since the last call, in order, and takes the objects back, also when the listener fails.
    public void Deliver(Action<SimEvent> listener)
    {
        try
        {
            for (var i = 0; i < queued.Count; i++)
                listener(queued[i]);
        }
        finally
        {
            foreach (var delivered in queued)
                PoolOf(delivered.Id).Push(delivered);
            queued.Clear();
        }
    }

    private Stack<SimEvent> PoolOf(int id) => pool.TryGetValue(id, out var free) ? free : pool[id] = [];
}
