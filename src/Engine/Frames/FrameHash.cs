using System.Numerics;
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>Hashes blocks of memory. PERF: four lanes side by side, eight bytes each, keep the multiplier of the processor busy.</summary>
internal unsafe struct FrameHash() : IBlockVisitor
{
    private const ulong Odd = 0x9E3779B97F4A7C15;

    private ulong a = 1, b = 2, c = 3, d = 4;

    public void Take(void* block, int size)
    {
        var (a, b, c, d) = (this.a, this.b, this.c, this.d);
        var at = (byte*)block;
        for (; size >= 32; size -= 32, at += 32)
        {
            a = Mix(a, Unsafe.ReadUnaligned<ulong>(at));
            b = Mix(b, Unsafe.ReadUnaligned<ulong>(at + 8));
            c = Mix(c, Unsafe.ReadUnaligned<ulong>(at + 16));
            d = Mix(d, Unsafe.ReadUnaligned<ulong>(at + 24));
        }
        for (; size >= 4; size -= 4, at += 4)
            a = Mix(a, Unsafe.ReadUnaligned<uint>(at));
        for (; size > 0; size--, at++)
            a = Mix(a, *at);
        (this.a, this.b, this.c, this.d) = (a, b, c, d);
    }

    public readonly ulong Result
    {
        get
        {
            var hash = Mix(Mix(Mix(Mix(a, b), c), d), 0);
            return hash ^ hash >> 32;
        }
    }

    /// <summary>The rotation feeds the upper bits, which a multiplication never propagates down, back into the lower ones.</summary>
    private static ulong Mix(ulong lane, ulong value) => BitOperations.RotateLeft((lane ^ value) * Odd, 31);
}
