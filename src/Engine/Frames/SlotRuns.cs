using System.Numerics;

namespace Cairnfall.Engine;

/// <summary>Enumerates the runs of consecutive slots in a set, lowest first, so that many components are handled as few blocks.</summary>
internal ref struct SlotRuns(ref readonly SlotSet set)
{
    private readonly ref readonly SlotSet set = ref set;

    public int From { get; private set; }
    public int Count { get; private set; }

    public readonly SlotRuns Current => this;
    public readonly SlotRuns GetEnumerator() => this;

    public bool MoveNext()
    {
        From = Next(From + Count, 0);
        Count = Next(From, ulong.MaxValue) - From;
        return Count > 0;
    }

    /// <summary>The next slot that is in the set, or with inverted bits the next one that is not.</summary>
    private readonly int Next(int slot, ulong inverted)
    {
        var rest = ulong.MaxValue << slot;
        for (var word = slot >> 6; word < SlotSet.Words; word++, rest = ulong.MaxValue)
        {
            var found = (set[word] ^ inverted) & rest;
            if (found != 0)
                return word * 64 + BitOperations.TrailingZeroCount(found);
        }
        return SlotSet.Capacity;
    }
}
