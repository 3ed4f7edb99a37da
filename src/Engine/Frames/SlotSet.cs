/*
 * Holds the bits in 32 inline words of 64 each, so assigning a set copies it whole. Slot 70, for
 * example, is bit 6 of word 1.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>One bit for every entity slot of a frame.</summary>
[InlineArray(Words)]
public struct SlotSet
{
    public const int Capacity = 2048;
    public const int Words = Capacity / 64;

    private ulong first;

    /// <summary>
    /// C# uses only the low six bits of the count when it shifts a ulong, so the full slot number
    /// selects the bit within its word.
    /// </summary>
    public readonly bool Has(int slot) => (this[slot >> 6] >> slot & 1) != 0;
    public void Add(int slot) => this[slot >> 6] |= 1UL << slot;
    public void Remove(int slot) => this[slot >> 6] &= ~(1UL << slot);

    public readonly SlotSet Without(in SlotSet others)
    {
        var left = this;
        for (var w = 0; w < Words; w++)
            left[w] &= ~others[w];
        return left;
    }

    public readonly int Count
    {
        get
        {
            var count = 0;
            foreach (var word in this)
                count += BitOperations.PopCount(word);
            return count;
        }
    }

    /// <summary>The lowest slot that is in neither set, or -1 when all are taken.</summary>
    public static int LowestFree(in SlotSet a, in SlotSet b)
    {
        for (var w = 0; w < Words; w++)
        {
            // With slots 0 to 63 taken, word 0 yields nothing and bit 0 of word 1 gives 64.
            var free = ~(a[w] | b[w]);
            if (free != 0)
                return w * 64 + BitOperations.TrailingZeroCount(free);
        }
        return -1;
    }
}
