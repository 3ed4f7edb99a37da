using System.Runtime.CompilerServices;

namespace Cairnfall.Shelf;

// Bit sets of other sizes than BitSet1024, as bare words: bit b is bit b % 64 of word b / 64.

[InlineArray(128 / 64)]
public struct BitSet128
{
    private ulong first;
}

[InlineArray(256 / 64)]
public struct BitSet256
{
    private ulong first;
}

[InlineArray(512 / 64)]
public struct BitSet512
{
    private ulong first;
}

[InlineArray(2048 / 64)]
public struct BitSet2048
{
    private ulong first;
}

[InlineArray(4096 / 64)]
public struct BitSet4096
{
    private ulong first;
}
