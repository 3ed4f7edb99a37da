using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>
/// A character's AI memory: entries that its nodes and the rules share. It is stored inline, so nothing has to be freed. Without a
/// layout or the entry, setting does nothing and getting returns zero.
/// </summary>
public partial struct Blackboard : IComponent
{
    private AssetId<BlackboardLayout> layout;
    private BlackboardCells cells;
    [WorldPosition] private BlackboardPlaces places;

    /// <summary>Resets every entry to its start value. Does nothing if the layout is not found.</summary>
    public void Fill(Frame frame, AssetId<BlackboardLayout> with)
    {
        if (frame.Find(with) is not { } found)
            return;
        this = new Blackboard { layout = with };
        foreach (var entry in found.Entries)
            entry.Start?.Invoke(ref At(entry));
    }

    public readonly bool HasLayout(Frame frame) => frame.Find(layout) != null;

    public readonly bool Has(Frame frame, BlackboardKey key) => NumberOf(frame, key) >= 0;

    public T Get<T>(Frame frame, BlackboardKey<T> key) where T : unmanaged
    {
        ref var cell = ref Find(frame, key);
        return Unsafe.IsNullRef(ref cell) ? default : Unsafe.As<Fixed, T>(ref cell);
    }

    /// <summary>False when there is no such entry.</summary>
    public bool Set<T>(Frame frame, BlackboardKey<T> key, T value) where T : unmanaged
    {
        ref var cell = ref Find(frame, key);
        if (Unsafe.IsNullRef(ref cell))
            return false;
        Unsafe.As<Fixed, T>(ref cell) = value;
        return true;
    }

    /// <summary>Booleans count as 0 or 1; other non-numbers give 0.</summary>
    public Fixed GetNumber(Frame frame, BlackboardKey key)
    {
        ref var cell = ref Find(frame, key);
        return Unsafe.IsNullRef(ref cell) ? Fixed.Zero : key.ToNumber(ref cell);
    }

    /// <summary>All entries in the order of the layout, for debugging.</summary>
    public List<(string Name, object Value)> List(Frame frame)
    {
        var list = new List<(string, object)>();
        foreach (var entry in frame.Find(layout)?.Entries ?? [])
            list.Add((entry.Key.Name, entry.Key.ToValue(ref At(entry))));
        return list;
    }

    internal readonly int NumberOf(Frame frame, BlackboardKey key) => frame.Find(layout)?.NumberOf(key) ?? -1;

    [System.Diagnostics.CodeAnalysis.UnscopedRef]
    private ref Fixed Find(Frame frame, BlackboardKey key)
    {
        if (frame.Find(layout) is { } found && found.NumberOf(key) is >= 0 and var number)
            return ref At(found.Entries[number]);
        return ref Unsafe.NullRef<Fixed>();
    }

    [System.Diagnostics.CodeAnalysis.UnscopedRef]
    private ref Fixed At(in BlackboardEntry entry)
    {
        if (entry.Key.IsPlace)
            return ref Unsafe.As<FixedVec3, Fixed>(ref places[entry.Place]);
        return ref cells[entry.Place];
    }
}

/// <summary>An entry takes one cell, a vector two or three.</summary>
[InlineArray(Length)]
public partial struct BlackboardCells
{
    public const int Length = 40;

    private Fixed first;

    public override readonly string ToString() => string.Join(' ', ((ReadOnlySpan<Fixed>)this).ToArray());
}

[InlineArray(Length)]
public partial struct BlackboardPlaces
{
    public const int Length = 4;

    private FixedVec3 first;
}
