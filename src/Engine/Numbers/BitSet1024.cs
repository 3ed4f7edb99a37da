/*
 * Holds 1024 flags by value in sixteen ulongs.
 */
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

[InlineArray(Capacity / 64)]
public struct BitSet1024
{
    public const int Capacity = 1024;

    private ulong first;

    /// <summary>
    /// The shift uses only the low six bits of its count: bit 70 is bit 6 of element 1.
    /// </summary>
    public readonly bool IsSet(int bit) => (this[bit >> 6] >> bit & 1) != 0;
    public void Set(int bit) => this[bit >> 6] |= 1UL << bit;
    public void Clear(int bit) => this[bit >> 6] &= ~(1UL << bit);

    public override readonly int GetHashCode() => 37 * 31 + FrameEvents.HashOf(this);
    public override readonly string ToString()
    {
        // A lambda in a struct cannot capture this, so it reads a copy.
        var set = this;
        return string.Join(' ', Enumerable.Range(0, Capacity).Where(bit => set.IsSet(bit)));
    }
}
