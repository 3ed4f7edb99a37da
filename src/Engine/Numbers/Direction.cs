using System.Numerics;

namespace Cairnfall.Engine;

/// <summary>
/// Direction maths on vectors scaled to a common magnitude, so that a thousandth of a unit and a thousand units give equally exact
/// answers and no product overflows.
/// </summary>
internal static class Direction
{
    public static FixedVec3 Normalize(FixedVec3 v)
    {
        var (x, y, z) = Sized(v.X.Raw, v.Y.Raw, v.Z.Raw, 31);
        var length = SquareRoot.Of((ulong)(x * x) + (ulong)(y * y) + (ulong)(z * z));
        if (length == 0)
            return default;
        var share = (1L << 62) / length;
        return new(Rounded(x * share), Rounded(y * share), Rounded(z * share));
    }

    /// <summary>From a to b, counter-clockwise, as a share of a turn.</summary>
    public static long Turn(FixedVec2 a, FixedVec2 b)
    {
        var (ax, ay, _) = Sized(a.X.Raw, a.Y.Raw, 0, 30);
        var (bx, by, _) = Sized(b.X.Raw, b.Y.Raw, 0, 30);
        return Circle.TurnTo(ax * by - ay * bx, ax * bx + ay * by);
    }

    /// <summary>The angle between a and b, up to half a turn.</summary>
    public static long Turn(FixedVec3 a, FixedVec3 b)
    {
        var (ax, ay, az) = Sized(a.X.Raw, a.Y.Raw, a.Z.Raw, 30);
        var (bx, by, bz) = Sized(b.X.Raw, b.Y.Raw, b.Z.Raw, 30);
        var (x, y, z) = (ay * bz - az * by, az * bx - ax * bz, ax * by - ay * bx);
        var along = ax * bx + ay * by + az * bz;
        var excess = 34 - BitOperations.LeadingZeroCount(Bits(x, y, z));
        if (excess > 0)
            (x, y, z, along) = (x >> excess, y >> excess, z >> excess, along >> excess);
        return Circle.TurnTo(SquareRoot.Of((ulong)(x * x + y * y + z * z)), along);
    }

    /// <summary>Shifted so that the largest part has the given number of bits.</summary>
    private static (long X, long Y, long Z) Sized(long x, long y, long z, int bits)
    {
        var shift = bits - 64 + BitOperations.LeadingZeroCount(Bits(x, y, z));
        return shift > 0 ? (x << shift, y << shift, z << shift) : (x >> -shift, y >> -shift, z >> -shift);
    }

    private static ulong Bits(long x, long y, long z) => (ulong)(x ^ x >> 63) | (ulong)(y ^ y >> 63) | (ulong)(z ^ z >> 63);

    private static Fixed Rounded(long product) => Fixed.FromRaw((product + (1L << 45)) >> 46);
}
