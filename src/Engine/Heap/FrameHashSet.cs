namespace Cairnfall.Engine;

/// <summary>A set on the frame's heap, in insertion order. It behaves like a FrameDictionary without values.</summary>
public readonly unsafe ref struct FrameHashSet<T> where T : unmanaged
{
    private readonly FrameDictionary<T, Nothing> items;

    internal FrameHashSet(FrameHeap heap, HeapCollection* items) => this.items = new(heap, items);

    public FrameHashSetPtr<T> Ptr => new(items.Ptr.Value);
    public int Count => items.Count;

    public bool Add(T item) => items.Set(item, default);
    public bool Remove(T item) => items.Remove(item);
    public bool Contains(T item) => items.Has(item);
    public void Clear() => items.Clear();

    public Walk GetEnumerator() => new(items.GetEnumerator());

    public ref struct Walk
    {
        private FrameDictionary<T, Nothing>.Walk items;

        internal Walk(FrameDictionary<T, Nothing>.Walk items) => this.items = items;

        public readonly T Current => items.Current.Key;
        public bool MoveNext() => items.MoveNext();
    }
}

/// <summary>The zero-sized value of a set's item.</summary>
internal readonly struct Nothing;
