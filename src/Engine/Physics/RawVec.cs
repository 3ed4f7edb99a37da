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

    /// The direction of something that is that long.
    public FixedVec3 Direction(long length) =>
        new(Fixed.FromRaw((X << Fixed.FractionBits) / length),
            Fixed.FromRaw((Y << Fixed.FractionBits) / length),
            Fixed.FromRaw((Z << Fixed.FractionBits) / length));
}
