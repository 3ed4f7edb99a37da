using System.Runtime.CompilerServices;
using Cairnfall.Engine;

namespace Cairnfall.Shelf;

// Bit sets of sizes that today's match does not use: BitSet1024 holds its systems, BitSet6 its players. These have no operations yet;
// bit b is bit b % 64 of word b / 64.

[InlineArray(128 / 64)]
public struct BitSet128
{
    private ulong first;

    public override readonly int GetHashCode() => 41 * 31 + FrameEvents.HashOf(this);
}

[InlineArray(256 / 64)]
public struct BitSet256
{
    private ulong first;

    public override readonly int GetHashCode() => 47 * 31 + FrameEvents.HashOf(this);
}

[InlineArray(512 / 64)]
public struct BitSet512
{
    private ulong first;

    public override readonly int GetHashCode() => 59 * 31 + FrameEvents.HashOf(this);
}

[InlineArray(2048 / 64)]
public struct BitSet2048
{
    private ulong first;

    public override readonly int GetHashCode() => 43 * 31 + FrameEvents.HashOf(this);
}

[InlineArray(4096 / 64)]
public struct BitSet4096
{
    private ulong first;

    public override readonly int GetHashCode() => 53 * 31 + FrameEvents.HashOf(this);
}
