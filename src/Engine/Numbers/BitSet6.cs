/*
 * Packs flags into one ulong; shift counts wrap at 64, so index 64 means bit 0.
 */
using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>One bit for each player slot.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BitSet6
{
    private ulong bits;

    public readonly bool IsSet(int bit) => (bits >> bit & 1) != 0;
    public void Set(int bit) => bits |= 1UL << bit;
    public void Clear(int bit) => bits &= ~(1UL << bit);

    public override readonly int GetHashCode() => 61 * 31 + bits.GetHashCode();
    /// <summary>
    /// At least six binary digits, bit 0 rightmost: bit 1 alone gives 000010.
    /// </summary>
    public override readonly string ToString() => $"{bits:b6}";
}
