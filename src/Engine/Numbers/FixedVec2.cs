namespace Cairnfall.Engine;

/// <summary>A place or direction on the ground: x is the world's x, y its z.</summary>
public struct FixedVec2(Fixed x, Fixed y) : IEquatable<FixedVec2>
{
    public Fixed X = x;
    public Fixed Y = y;

    public static readonly FixedVec2 Zero = default;
    public static readonly FixedVec2 Up = new(0, 1);

    public readonly Fixed SquaredLength => X * X + Y * Y;
    public readonly Fixed Length => Fixed.Sqrt(SquaredLength);

    /// <summary>The zero vector stays zero.</summary>
    public readonly FixedVec2 Normalized => OnGround.Normalized.XZ;

    /// <summary>The same place on the ground plane of the world.</summary>
    public readonly FixedVec3 OnGround => new(X, 0, Y);

    public static FixedVec2 operator +(FixedVec2 a, FixedVec2 b) => new(a.X + b.X, a.Y + b.Y);
    public static FixedVec2 operator -(FixedVec2 a, FixedVec2 b) => new(a.X - b.X, a.Y - b.Y);
    public static FixedVec2 operator -(FixedVec2 a) => new(-a.X, -a.Y);
    public static FixedVec2 operator *(FixedVec2 a, Fixed b) => new(a.X * b, a.Y * b);
    public static FixedVec2 operator *(Fixed a, FixedVec2 b) => b * a;
    public static FixedVec2 operator /(FixedVec2 a, Fixed b) => new(a.X / b, a.Y / b);
    public static bool operator ==(FixedVec2 a, FixedVec2 b) => a.X == b.X && a.Y == b.Y;
    public static bool operator !=(FixedVec2 a, FixedVec2 b) => !(a == b);

    public static Fixed Dot(FixedVec2 a, FixedVec2 b) => a.X * b.X + a.Y * b.Y;
    public static Fixed Cross(FixedVec2 a, FixedVec2 b) => a.X * b.Y - a.Y * b.X;
    public static Fixed Distance(FixedVec2 a, FixedVec2 b) => (a - b).Length;
    public static Fixed SquaredDistance(FixedVec2 a, FixedVec2 b) => (a - b).SquaredLength;
    public static FixedVec2 Lerp(FixedVec2 a, FixedVec2 b, Fixed t) => a + (b - a) * Fixed.Clamp01(t);

    /// <summary>Turned counter-clockwise.</summary>
    public readonly FixedVec2 Rotated(Fixed radians)
    {
        var (sin, cos) = (Fixed.Sin(radians), Fixed.Cos(radians));
        return new(X * cos - Y * sin, X * sin + Y * cos);
    }

    /// <summary>In degrees, 0 to 180; 0 when one of them is the zero vector.</summary>
    public static Fixed Angle(FixedVec2 a, FixedVec2 b) => Fixed.Abs(Circle.Degrees(Direction.Turn(a, b)));

    /// <summary>The turn that leads from one to the other, in radians, above -Pi and up to Pi; counter-clockwise is positive.</summary>
    public static Fixed SignedRadians(FixedVec2 from, FixedVec2 to) => Circle.Radians(Direction.Turn(from, to));

    public readonly bool Equals(FixedVec2 other) => this == other;
    public override readonly bool Equals(object? obj) => obj is FixedVec2 other && this == other;
    public override readonly int GetHashCode() => X.GetHashCode() * 31 + Y.GetHashCode();
    public override readonly string ToString() => $"({X}, {Y})";
}
