namespace Cairnfall.Engine;

/// <summary>
/// The field's collection lives as long as the component: generated code allocates it before OnAdded and frees it after OnRemoved. On a
/// field of a collection's elements it only means that the collection, when it is freed, frees theirs too.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OwnedAttribute : Attribute;

public delegate void OwnAction<T>(Frame frame, ref T value);

/// <summary>What generated code does for every [Owned] field.</summary>
public static class Owned
{
    private const int Capacity = 8;

    // A collection that a template has already filled stays.
    public static void Allocate<T>(Frame frame, ref FrameListPtr<T> list) where T : unmanaged
        => list = frame.IsAllocated(list.Value) ? list : frame.AllocateList<T>(Capacity).Ptr;

    public static void Allocate<T>(Frame frame, ref FrameHashSetPtr<T> set) where T : unmanaged
        => set = frame.IsAllocated(set.Value) ? set : frame.AllocateHashSet<T>(Capacity).Ptr;

    public static void Allocate<TKey, T>(Frame frame, ref FrameDictionaryPtr<TKey, T> table) where TKey : unmanaged where T : unmanaged
        => table = frame.IsAllocated(table.Value) ? table : frame.AllocateDictionary<TKey, T>(Capacity).Ptr;

    public static void Free<T>(Frame frame, ref FrameListPtr<T> list, OwnAction<T>? freeItem = null) where T : unmanaged
    {
        if (list.IsNull)
            return;
        if (freeItem != null)
        {
            foreach (ref var item in frame.Resolve(list))
                freeItem(frame, ref item);
        }
        frame.JexFreeList(list);
        list = default;
    }

    public static void Free<T>(Frame frame, ref FrameHashSetPtr<T> set) where T : unmanaged
    {
        if (set.IsNull)
            return;
        frame.JexFreeHashSet(set);
        set = default;
    }

    public static void Free<TKey, T>(Frame frame, ref FrameDictionaryPtr<TKey, T> table, OwnAction<T>? freeItem = null)
        where TKey : unmanaged where T : unmanaged
    {
        if (table.IsNull)
            return;
        if (freeItem != null)
        {
            foreach (var entry in frame.Resolve(table))
                freeItem(frame, ref entry.Value);
        }
        frame.JexFreeDictionary(table);
        table = default;
    }
}
