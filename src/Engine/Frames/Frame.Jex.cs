/*
 * Wraps allocating, resolving and freeing with a null check that only logs. The plain operation
 * follows in either case, so a rule gets a usable, possibly empty, collection and no exception
 * from the check. A pointer to a freed collection passes the null check and is logged by Find
 * instead.
 */
namespace Cairnfall.Engine;

// Checked access to collections for rules. An unexpected pointer is logged, and the rule continues.
public sealed partial class Frame
{
    /// <summary>ptrCheck is the field that will hold the new collection; if it is not null, its collection would leak.</summary>
    public FrameList<T> JexAllocateList<T>(FrameListPtr<T> ptrCheck, int capacity) where T : unmanaged
    {
        // The pointer is only inspected. The old list is not freed, and the caller must store the
        // pointer of the new one.
        if (!ptrCheck.IsNull)
            Log.Error("ATTENTION - POINTER IS NOT NULL. You are trying to allocate list again. This could result in a memory leak.");
        return AllocateList<T>(capacity);
    }

    public FrameHashSet<T> JexAllocateHashSet<T>(FrameHashSetPtr<T> ptrCheck, int capacity) where T : unmanaged
    {
        // After the error the set is still allocated, so an old one that was never freed goes on
        // counting in HeapUse.
        if (!ptrCheck.IsNull)
            Log.Error("ATTENTION - POINTER IS NOT NULL. You are trying to allocate hashset again. This could result in a memory leak.");
        return AllocateHashSet<T>(capacity);
    }

    public FrameDictionary<TKey, TValue> JexAllocateDictionary<TKey, TValue>(FrameDictionaryPtr<TKey, TValue> ptrCheck, int capacity)
        where TKey : unmanaged where TValue : unmanaged
    {
        if (!ptrCheck.IsNull)
            Log.Error("ATTENTION - POINTER IS NOT NULL. You are trying to allocate dictionary again. This could result in a memory leak.");
        return AllocateDictionary<TKey, TValue>(capacity);
    }

    public FrameList<T> JexResolveList<T>(FrameListPtr<T> ptr) where T : unmanaged
    {
        // Meant for lists that must exist; for optional ones Resolve accepts null without a
        // message.
        if (ptr.IsNull)
            Log.Error("ATTENTION - POINTER IS NULL. You trying to resolve list with null pointer.");
        return Resolve(ptr);
    }

    public FrameHashSet<T> JexResolveHashSet<T>(FrameHashSetPtr<T> ptr) where T : unmanaged
    {
        if (ptr.IsNull)
            Log.Error("ATTENTION - POINTER IS NULL. You trying to resolve hashset with null pointer.");
        return Resolve(ptr);
    }

    public FrameDictionary<TKey, TValue> JexResolveDictionary<TKey, TValue>(FrameDictionaryPtr<TKey, TValue> ptr)
        where TKey : unmanaged where TValue : unmanaged
    {
        // A null pointer is logged once, here, as Find stays silent for handle 0 and yields an
        // empty dictionary.
        if (ptr.IsNull)
            Log.Error("ATTENTION - POINTER IS NULL. You trying to resolve dictionary with null pointer.");
        return Resolve(ptr);
    }

    /// <summary>The caller must clear the field that held the pointer.</summary>
    public void JexFreeList<T>(FrameListPtr<T> ptr) where T : unmanaged
    {
        // Free does nothing for a null pointer, so the error is the only effect.
        if (ptr.IsNull)
            Log.Error("ATTENTION - POINTER IS NULL. You trying to free list with null pointer.");
        Free(ptr.Value);
    }

    public void JexFreeHashSet<T>(FrameHashSetPtr<T> ptr) where T : unmanaged
    {
        // Freeing the same set twice is caught in Find, which logs the stale handle and leaves the
        // heap alone.
        if (ptr.IsNull)
            Log.Error("ATTENTION - POINTER IS NULL. You trying to free hashset with null pointer.");
        Free(ptr.Value);
    }

    public void JexFreeDictionary<TKey, TValue>(FrameDictionaryPtr<TKey, TValue> ptr) where TKey : unmanaged where TValue : unmanaged
    {
        if (ptr.IsNull)
            Log.Error("ATTENTION - POINTER IS NULL. You trying to free dictionary with null pointer.");
        Free(ptr.Value);
    }
}
