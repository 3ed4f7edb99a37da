namespace Cairnfall.Engine;

/// A place or way in raw Fixed, before it becomes part of an answer.
internal readonly record struct RawVec(long X, long Y, long Z)
{
    /// A share of a way is a number from 0 to 1 << ShareBits.
    public const int ShareBits = 28;

    public long SquaredLength => X * X + Y * Y + Z * Z;
    public long Length => SquareRoot.Of((ulong)SquaredLength);

    /// Below 0.001 units mostly rounding decides where it points.
    public bool IsVague => SquaredLength < 64 * 64;

    public static RawVec operator +(RawVec a, RawVec b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static RawVec operator -(RawVec a, RawVec b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static RawVec operator -(RawVec a) => new(-a.X, -a.Y, -a.Z);

    public static long Dot(RawVec a, RawVec b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    public FixedVec3 ToFixed() => new(Fixed.FromRaw(X), Fixed.FromRaw(Y), Fixed.FromRaw(Z));

    public RawVec Part(long share) => new((X * share) >> ShareBits, (Y * share) >> ShareBits, (Z * share) >> ShareBits);

    /// 1 long; none for no way. Short ways are magnified first, so that rounding does not turn them.
    public FixedVec3 Direction(out long length)
    {
        var magnified = SquaredLength < 1L << 28 ? 14 : 0;
        long root = SquareRoot.Of((ulong)SquaredLength << 2 * magnified);
        length = root >> magnified;
        if (root == 0)
            return default;
        // PERF: one division for all three.
        var share = (1L << 44 + magnified) / root;
        return new FixedVec3(Nearest(X * share), Nearest(Y * share), Nearest(Z * share));
    }

    private static Fixed Nearest(long product) => Fixed.FromRaw((product + (1 << 27)) >> 28);
}
