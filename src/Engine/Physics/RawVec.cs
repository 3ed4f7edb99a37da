namespace Cairnfall.Engine;

/// A place or way in raw Fixed, before it becomes part of an answer.
internal readonly record struct RawVec(long X, long Y, long Z)
{
    public long SquaredLength => X * X + Y * Y + Z * Z;

    public static RawVec operator +(RawVec a, RawVec b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static RawVec operator -(RawVec a, RawVec b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static RawVec operator -(RawVec a) => new(-a.X, -a.Y, -a.Z);

    public static long Dot(RawVec a, RawVec b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    public FixedVec3 ToFixed() => new(Fixed.FromRaw(X), Fixed.FromRaw(Y), Fixed.FromRaw(Z));

    /// 1 long. Short ways are magnified first, so that rounding does not turn them. None for no way.
    public FixedVec3 Direction => SquaredLength switch
    {
        0 => default,
        < 1L << 28 => new RawVec(X << 14, Y << 14, Z << 14).Over(Root.Of(SquaredLength << 28)),
        _ => Over(Root.Of(SquaredLength)),
    };

    private FixedVec3 Over(long length) =>
        new(Fixed.FromRaw((X << Fixed.FractionBits) / length),
            Fixed.FromRaw((Y << Fixed.FractionBits) / length),
            Fixed.FromRaw((Z << Fixed.FractionBits) / length));
}
