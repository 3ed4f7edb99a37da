/*
 * Vector arithmetic over three Fixed components, with the products, lengths and interpolation that
 * build on it. Length and Distance both go through SquaredLength and a square root, while
 * normalizing and measuring angles are left to Direction and Circle. The components can be
 * assigned from outside, but the operators and functions return new values. FixedVec2 normalizes
 * through this type too, by way of OnGround.
 */
namespace Cairnfall.Engine;

/// <summary>A place or direction in the world: y up, z forward, x right.</summary>
public struct FixedVec3(Fixed x, Fixed y, Fixed z) : IEquatable<FixedVec3>
{
    public Fixed X = x;
    public Fixed Y = y;
    public Fixed Z = z;

    public static readonly FixedVec3 Zero = default;
    public static readonly FixedVec3 Up = new(0, 1, 0);
    public static readonly FixedVec3 Forward = new(0, 0, 1);

    public readonly Fixed SquaredLength => X * X + Y * Y + Z * Z;
    public readonly Fixed Length => Fixed.Sqrt(SquaredLength);

    /// <summary>The zero vector stays zero.</summary>
    public readonly FixedVec3 Normalized => Direction.Normalize(this);

    /// <summary>Seen from above: (x, z).</summary>
    public readonly FixedVec2 XZ => new(X, Z);

    public static FixedVec3 operator +(FixedVec3 a, FixedVec3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static FixedVec3 operator -(FixedVec3 a, FixedVec3 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static FixedVec3 operator -(FixedVec3 a) => new(-a.X, -a.Y, -a.Z);
    public static FixedVec3 operator *(FixedVec3 a, Fixed b) => new(a.X * b, a.Y * b, a.Z * b);
    public static FixedVec3 operator *(Fixed a, FixedVec3 b) => b * a;
    public static FixedVec3 operator /(FixedVec3 a, Fixed b) => new(a.X / b, a.Y / b, a.Z / b);
    public static bool operator ==(FixedVec3 a, FixedVec3 b) => a.X == b.X && a.Y == b.Y && a.Z == b.Z;
    public static bool operator !=(FixedVec3 a, FixedVec3 b) => !(a == b);

    public static Fixed Dot(FixedVec3 a, FixedVec3 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;
    /// <summary>
    /// Perpendicular to both, with a sign that depends on the order: Cross(Up, Forward) is (1, 0,
    /// 0), Cross(Forward, Up) is (-1, 0, 0).
    /// </summary>
    public static FixedVec3 Cross(FixedVec3 a, FixedVec3 b) =>
        new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);
    public static Fixed Distance(FixedVec3 a, FixedVec3 b) => (a - b).Length;
    /// <summary>
    /// Saves the square root, so a check against a range should compare it with the squared range.
    /// </summary>
    public static Fixed SquaredDistance(FixedVec3 a, FixedVec3 b) => (a - b).SquaredLength;
    /// <summary>
    /// t is clamped first, so the result stays between a and b: a t of 2 counts as 1 and gives b.
    /// </summary>
    public static FixedVec3 Lerp(FixedVec3 a, FixedVec3 b, Fixed t) => a + (b - a) * Fixed.Clamp01(t);

    /// <summary>In degrees, 0 to 180; 0 when one of them is the zero vector.</summary>
    public static Fixed Angle(FixedVec3 a, FixedVec3 b) => Circle.Degrees(Direction.Turn(a, b));

    public readonly bool Equals(FixedVec3 other) => this == other;
    public override readonly bool Equals(object? obj) => obj is FixedVec3 other && this == other;
    public override readonly int GetHashCode() => (X.GetHashCode() * 31 + Y.GetHashCode()) * 31 + Z.GetHashCode();
    public override readonly string ToString() => $"({X}, {Y}, {Z})";
}
