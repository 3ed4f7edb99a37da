namespace Cairnfall.Engine;

/// <summary>The entries of a blackboard and their start values.</summary>
public class BlackboardLayout : ConfigAsset
{
    private readonly Dictionary<BlackboardKey, int> numbers = [];

    public BlackboardLayout(params ReadOnlySpan<BlackboardEntry> entries)
    {
        int cells = 0, places = 0;
        Entries = entries.ToArray();
        for (var i = 0; i < Entries.Length; i++)
        {
            var key = Entries[i].Key;
            if (numbers.Keys.Any(other => other.Name == key.Name))
                throw new ArgumentException($"two entries of a blackboard are called {key}");
            if (key.IsPlace && key is not BlackboardKey<FixedVec3>)
                throw new ArgumentException($"{key} cannot hold a place in the world, which has three numbers");
            numbers.Add(key, i);
            Entries[i] = Entries[i] with { Place = key.IsPlace ? places : cells };
            (places, cells) = key.IsPlace ? (places + 1, cells) : (places, cells + key.Size);
        }
        if (cells > BlackboardCells.Length || places > BlackboardPlaces.Length)
        {
            throw new ArgumentException($"these entries need {cells} cells and {places} places in the world;"
                + $" a blackboard has {BlackboardCells.Length} and {BlackboardPlaces.Length}");
        }
    }

    internal BlackboardEntry[] Entries { get; }

    /// <summary>The key's index among the entries, or -1.</summary>
    internal int NumberOf(BlackboardKey key) => numbers.GetValueOrDefault(key, -1);
}

/// <summary>A key, or a key with its start value: AttackSpeed.StartsAt(2).</summary>
public readonly record struct BlackboardEntry
{
    internal BlackboardKey Key { get; init; }
    internal WriteCell? Start { get; init; }

    /// <summary>The index of the entry's first cell, or its index among the world positions.</summary>
    internal int Place { get; init; }

    public static implicit operator BlackboardEntry(BlackboardKey key) => new() { Key = key };
}

internal delegate void WriteCell(ref Fixed cell);
