namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    /// <summary>Lists, sets and dictionaries that were made and not freed, and the bytes of the heap that are or were in use.</summary>
    public (int Collections, int Bytes) HeapUse => (memory.Heap.CollectionCount, memory.Heap.UsedBytes);

    public FrameList<T> AllocateList<T>(int capacity = 4) where T : unmanaged =>
        new(memory.Heap, memory.Heap.AddCollection(capacity));

    public FrameHashSet<T> AllocateHashSet<T>(int capacity = 4) where T : unmanaged =>
        new(memory.Heap, memory.Heap.AddCollection(capacity));

    public FrameDictionary<TKey, TValue> AllocateDictionary<TKey, TValue>(int capacity = 4)
        where TKey : unmanaged where TValue : unmanaged => new(memory.Heap, memory.Heap.AddCollection(capacity));

    // For optional collections: a null pointer silently resolves to an empty collection.
    public FrameList<T> Resolve<T>(FrameListPtr<T> ptr) where T : unmanaged => new(memory.Heap, Find(ptr.Value));
    public FrameHashSet<T> Resolve<T>(FrameHashSetPtr<T> ptr) where T : unmanaged => new(memory.Heap, Find(ptr.Value));

    public FrameDictionary<TKey, TValue> Resolve<TKey, TValue>(FrameDictionaryPtr<TKey, TValue> ptr)
        where TKey : unmanaged where TValue : unmanaged => new(memory.Heap, Find(ptr.Value));

    /// <summary>False for a null pointer and for that of a collection that was freed.</summary>
    internal bool IsAllocated(uint handle) => memory.Heap.Find(handle) != null;

    private HeapCollection* Find(uint handle)
    {
        var collection = memory.Heap.Find(handle);
        if (collection == null && handle != 0)
            Log.Error($"The collection {handle:x8} is gone: it reads as empty and takes nothing.");
        return collection;
    }

    private void Free(uint handle)
    {
        var collection = Find(handle);
        if (collection != null)
            memory.Heap.RemoveCollection(collection);
    }
}
