using System.Numerics;

namespace Cairnfall.Engine;

/// Square roots of products of raw lengths.
internal static class Root
{
    /// Rounded down. Below 2^62.
    public static long Of(long square)
    {
        if (square <= 0)
            return 0;
        // A tangent lies above the curve, and from above the steps come down without passing the root:
        // at most 6% too much, then 0.2%, then 2 in a million, then exact.
        var half = (63 - BitOperations.LeadingZeroCount((ulong)square)) >> 1;
        var root = ((46341L << half) + (square >> half) * 23171 >> 16) + 1;
        root = (root + square / root) >> 1;
        root = (root + square / root) >> 1;
        root = (root + square / root) >> 1;
        while (root * root > square)
            root--;
        return root;
    }
}
