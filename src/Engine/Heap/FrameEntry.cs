namespace Cairnfall.Engine;

/// <summary>A dictionary entry: the key, and the value by reference.</summary>
public readonly unsafe ref struct FrameEntry<TKey, TValue> where TKey : unmanaged where TValue : unmanaged
{
    private readonly TValue* value;

    internal FrameEntry(TKey key, TValue* value)
    {
        Key = key;
        this.value = value;
    }

    public TKey Key { get; }
    public ref TValue Value => ref *value;
}
