using System.Numerics;

namespace Cairnfall.Engine;

/// <summary>
/// Whole square roots, rounded down. PERF: every distance of the match passes here, so it is two short divisions
/// that double the number of right digits from a table of first guesses.
/// </summary>
internal static class SquareRoot
{
    /// <summary>For the numbers that begin with the bits of 64 to 255: the root of their middle, at most 1 off in 128.</summary>
    private static readonly ushort[] Guesses = MakeGuesses();

    public static uint Of(ulong n)
    {
        if (n == 0)
            return 0;
        var shift = BitOperations.LeadingZeroCount(n) & ~1;
        var high = n << shift;
        uint guess = Guesses[(high >> 56) - 64];
        guess = (guess << 7) + (uint)(high >> 41) / guess;
        var root = ((ulong)guess << 15) + (high >> 17) / guess;
        root = (root - (root >> 32)) >> (shift / 2);
        return (uint)(root * root > n ? root - 1 : root);
    }

    /// <summary>The root of n * 65536, which need not fit into 64 bits.</summary>
    public static ulong OfShifted(ulong n)
    {
        if (n < 1UL << 48)
            return Of(n << 16);
        ulong root = Of(n);
        var rest = n - root * root;
        var digits = (rest << 7) / root;
        if ((root << 9) * digits + digits * digits > rest << 16)
            digits--;
        return (root << 8) + digits;
    }

    private static ushort[] MakeGuesses()
    {
        var guesses = new ushort[192];
        for (int i = 0, root = 128; i < guesses.Length; i++)
        {
            while (root * (root + 1) < (i + 64) * 256 + 128)
                root++;
            guesses[i] = (ushort)root;
        }
        return guesses;
    }
}
