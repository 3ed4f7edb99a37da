namespace Cairnfall.Engine;

/// <summary>A list that a rule fills, reads and gives back within one operation. It keeps its memory for the next one.</summary>
public sealed class RentedList<T> : IDisposable
{
    private readonly Stack<RentedList<T>> shelf;
    private T[] items = new T[16];
    private (long Key, int Place)[] order = [];
    private T[] sorted = [];
    private bool isLent = true;

    internal RentedList(Stack<RentedList<T>> shelf) => this.shelf = shelf;

    public int Count { get; private set; }
    public Span<T> Items => items.AsSpan(0, Count);
    public ref T this[int index] => ref Items[index];
    public Span<T>.Enumerator GetEnumerator() => Items.GetEnumerator();

    public void Add(T item)
    {
        if (Count == items.Length)
            Array.Resize(ref items, 2 * Count);
        items[Count++] = item;
    }

    public void Clear()
    {
        Items.Clear();
        Count = 0;
    }

    /// <summary>
    /// Smallest key first; items with equal keys keep their order. What the key needs is passed along,
    /// so that it can be static: hits.SortBy(from, static (hit, from) => FixedVec3.SquaredDistance(hit.Point, from)).
    /// </summary>
    public void SortBy<TContext>(TContext context, Func<T, TContext, Fixed> key)
    {
        if (Count < 2)
            return;
        if (order.Length < Count)
            (order, sorted) = (new (long, int)[items.Length], new T[items.Length]);
        for (var i = 0; i < Count; i++)
            order[i] = (key(items[i], context).Raw, i);
        order.AsSpan(0, Count).Sort();
        for (var i = 0; i < Count; i++)
            sorted[i] = items[order[i].Place];
        (items, sorted) = (sorted, items);
    }

    public void Dispose()
    {
        if (!isLent)
            return;
        isLent = false;
        Clear();
        shelf.Push(this);
    }

    internal RentedList<T> Lend()
    {
        isLent = true;
        return this;
    }
}
