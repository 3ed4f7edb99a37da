namespace Cairnfall.Engine;

/// <summary>One field of a row: its key, which can itself be read as a value, and its value.</summary>
public readonly record struct ContentField(ContentValue Key, ContentValue Value)
{
    public string Name => Key.Text;
}

public sealed partial class ContentValue
{
    public List<ContentValue> Items => field ??= [];

    /// <summary>A row's fields, in the order of the text.</summary>
    public List<ContentField> Fields => field ??= [];

    /// <summary>The fields of a row with arbitrary keys.</summary>
    public IReadOnlyList<ContentField> ToFields()
    {
        if (Kind != ContentKind.Row)
            Refuse($"expected a row, found {this}");
        Fields.ForEach(Magnitudes.Check);
        return Fields;
    }

    /// <summary>The fields of a row for a record with these field names. A list may also give all their values, in order.</summary>
    public IEnumerable<ContentField> ToFieldsOf(string record, string[] names)
    {
        if (Kind != ContentKind.List)
            return ToFields().Where(field => Known(field.Key, record, names));
        if (Items.Count == names.Length)
        {
            var fields = Items.Select((item, i) => new ContentField(item.Part(names[i]), item)).ToList();
            fields.ForEach(Magnitudes.Check);
            return fields;
        }
        Refuse($"a list must give all {names.Length} values of {record} ({string.Join(", ", names)}), this one has {Items.Count}");
        return [];
    }

    private static bool Known(ContentValue key, string record, string[] names)
    {
        var known = names.Contains(key.Text);
        if (!known)
            key.Refuse($"{record} has no field \"{key.Text}\"{Spelling.Hint(key.Text, names)}");
        return known;
    }

    public T[] ToArray<T>(Func<ContentValue, T> read) => ToItems().Select(read).ToArray();

    /// <summary>Fills the start of a fixed-length array.</summary>
    public T[] Into<T>(T[] places, Func<ContentValue, T> read)
    {
        var items = ToItems();
        if (items.Count > places.Length)
            Refuse($"there is room for {places.Length} values, this list has {items.Count}");
        for (var i = 0; i < items.Count && i < places.Length; i++)
            places[i] = read(items[i]);
        return places;
    }

    public TList Into<TList, T>(TList list, Func<ContentValue, T> read) where TList : ICollection<T>
    {
        foreach (var item in ToItems())
            list.Add(read(item));
        return list;
    }

    /// <summary>Two keys that are written differently and mean the same are refused.</summary>
    public TMap Into<TMap, TKey, TValue>(TMap map, Func<ContentValue, TKey> readKey, Func<ContentValue, TValue> readValue)
        where TMap : IDictionary<TKey, TValue>
    {
        foreach (var field in ToFields())
        {
            if (!map.TryAdd(readKey(field.Key), readValue(field.Value)))
                field.Key.Refuse($"\"{field.Name}\" is given twice");
        }
        return map;
    }

    /// <summary>For records that read themselves.</summary>
    public T Into<T>(T record) where T : IReadsValue
    {
        record.ReadFrom(this);
        return record;
    }

    private List<ContentValue> ToItems()
    {
        if (Kind != ContentKind.List)
            Refuse($"expected a list, found {this}");
        return Items;
    }
}
