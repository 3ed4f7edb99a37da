namespace Cairnfall.Engine;

// What a component keeps of a collection on the frame's heap: 32 bits, of which some are a generation.
// 0 is no collection. A stale pointer resolves like an empty collection, never to someone else's memory.

public readonly record struct FrameListPtr<T>(uint Value) where T : unmanaged
{
    public bool IsNull => Value == 0;
}

public readonly record struct FrameHashSetPtr<T>(uint Value) where T : unmanaged
{
    public bool IsNull => Value == 0;
}

public readonly record struct FrameDictionaryPtr<TKey, TValue>(uint Value) where TKey : unmanaged where TValue : unmanaged
{
    public bool IsNull => Value == 0;
}
