namespace Cairnfall.Engine;

/// Events on their way from the rules to the world outside, and the pool they come from and go back to.
public sealed class EventQueue
{
    /// Events of a kind come in crowds. Made so many at a time, a warm match soon has enough for its worst tick.
    private const int Batch = 16;

    private readonly Dictionary<int, Stack<SimEvent>> pool = [];
    private readonly List<SimEvent> queued = [];

    internal T Take<T>(int id) where T : SimEvent, new()
    {
        var free = PoolOf(id);
        for (var missing = free.Count == 0 ? Batch : 0; missing > 0; missing--)
            free.Push(new T());
        return (T)free.Pop();
    }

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

    private Stack<SimEvent> PoolOf(int id) => pool.TryGetValue(id, out var free) ? free : pool[id] = new(2 * Batch);
}
