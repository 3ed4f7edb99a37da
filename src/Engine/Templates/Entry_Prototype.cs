namespace Cairnfall.Engine;

/// <summary>An entry of a dictionary, as templates hold it.</summary>
public struct Entry_Prototype<TKey, TValue>(TKey key, TValue value)
{
    public TKey Key = key;
    public TValue Value = value;
}

public sealed partial class ContentValue
{
    /// <summary>The lines of a row as entries.</summary>
    public Entry_Prototype<TKey, TValue>[] ToEntries<TKey, TValue>(
        Func<ContentValue, TKey> readKey, Func<ContentValue, TValue> readValue) =>
        [.. ToFields().Select(field => new Entry_Prototype<TKey, TValue>(readKey(field.Key), readValue(field.Value)))];
}
