using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Cairnfall.Rooms;

/// <summary>Properties by key, in the order of their first writing: `new PropertyTable { ["Seed"] = 7, ["Map"] = "…" }`.</summary>
public sealed class PropertyTable : IReadOnlyProperties
{
    private readonly OrderedDictionary<string, PropertyValue> entries = [];

    public PropertyValue this[string key]
    {
        set => entries[key] = value;
    }

    public int Count => entries.Count;

    public bool Contains(string key) => entries.ContainsKey(key);

    public bool TryGet<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        if (Find(key)?.Boxed is T found)
        {
            value = found;
            return true;
        }
        value = default;
        return false;
    }

    /// <summary>Adds the given entries, overwriting those with the same key.</summary>
    public void Merge(IReadOnlyProperties changes)
    {
        foreach (var (key, value) in changes)
            entries[key] = value;
    }

    public IEnumerator<KeyValuePair<string, PropertyValue>> GetEnumerator() => entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal PropertyValue? Find(string key) => entries.TryGetValue(key, out var value) ? value : default(PropertyValue?);

    internal bool Has(PropertyTable expected) => expected.All(entry => Find(entry.Key) == entry.Value);

    internal bool Fits(int mostBytes) => entries.Keys.All(Labels.IsName) && Fit([.. entries], mostBytes);

    /// <summary>Merges unless the result would exceed the limits; then nothing changes.</summary>
    internal bool TryMerge(PropertyTable changes, int mostBytes)
    {
        if (!Fit([.. entries.Where(entry => !changes.Contains(entry.Key)), .. changes], mostBytes))
            return false;
        Merge(changes);
        return true;
    }

    internal WireWriter Write(WireWriter wire)
    {
        wire.Count(Count);
        foreach (var (key, value) in entries)
            value.Write(wire.Text(key));
        return wire;
    }

    internal static PropertyTable Read(ref WireReader wire, int mostBytes)
    {
        var table = new PropertyTable();
        for (var left = wire.Count(Limits.Properties); left > 0 && !wire.IsBroken; left--)
            table[wire.Name()] = PropertyValue.Read(ref wire);
        wire.Require(table.Fits(mostBytes));
        return table;
    }

    private static bool Fit(KeyValuePair<string, PropertyValue>[] all, int mostBytes)
        => all.Length <= Limits.Properties && all.Sum(entry => Encoding.UTF8.GetByteCount(entry.Key) + entry.Value.Size) <= mostBytes;
}
