namespace Cairnfall.Engine;

public readonly partial struct Fixed
{
    public static Fixed Abs(Fixed a) => a.Raw < 0 ? -a : a;
    public static Fixed Min(Fixed a, Fixed b) => a.Raw < b.Raw ? a : b;
    public static Fixed Max(Fixed a, Fixed b) => a.Raw > b.Raw ? a : b;
    public static Fixed Clamp(Fixed value, Fixed min, Fixed max) => value < min ? min : value > max ? max : value;
    public static Fixed Clamp01(Fixed value) => Clamp(value, Zero, One);
    public static Fixed Floor(Fixed a) => new(a.Raw & ~0xFFFFL);
    public static Fixed Ceiling(Fixed a) => new((a.Raw + 0xFFFF) & ~0xFFFFL);

    /// Halves go up, also below zero.
    public static Fixed Round(Fixed a) => Floor(a + Half);

    /// t is clamped to 0..1.
    public static Fixed Lerp(Fixed a, Fixed b, Fixed t) => a + (b - a) * Clamp01(t);

    /// Of a negative number: 0.
    public static Fixed Sqrt(Fixed a)
    {
        if (a.Raw <= 0)
            return Zero;
        var n = (UInt128)(ulong)a.Raw << FractionBits;
        var root = (UInt128)1 << ((128 - (int)UInt128.LeadingZeroCount(n) + 1) / 2);
        while (true)
        {
            var next = (root + n / root) >> 1;
            if (next >= root)
                return new Fixed((long)(ulong)root);
            root = next;
        }
    }
}
