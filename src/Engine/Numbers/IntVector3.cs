/*
 * Whole-number vector arithmetic that passes into the Fixed world through ToFixedVec3 or by being
 * added to a FixedVec3.
 */
namespace Cairnfall.Engine;

/// <summary>An integer vector, for the offsets and exits of the map's modules.</summary>
public record struct IntVector3(int X, int Y, int Z)
{
    /// <summary>
    /// These fields replace the properties that the record would generate; without the
    /// initializers, the constructor's arguments would be lost.
    /// </summary>
    public int X = X;
    public int Y = Y;
    public int Z = Z;

    public readonly FixedVec3 ToFixedVec3 => new(X, Y, Z);

    public static IntVector3 operator +(IntVector3 a, IntVector3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static IntVector3 operator -(IntVector3 a, IntVector3 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static FixedVec3 operator +(FixedVec3 a, IntVector3 b) => a + b.ToFixedVec3;

    public override readonly int GetHashCode() => ((643 * 31 + X) * 31 + Y) * 31 + Z;
    public override readonly string ToString() => $"({X},{Y},{Z})";
}
