namespace Cairnfall.Engine;

/// <summary>A fixed-point rotation. The match uses rotations about the up axis; yaw θ turns +z to (sin θ, cos θ).</summary>
public struct FixedQuat(Fixed x, Fixed y, Fixed z, Fixed w) : IEquatable<FixedQuat>
{
    public Fixed X = x;
    public Fixed Y = y;
    public Fixed Z = z;
    public Fixed W = w;

    public static readonly FixedQuat Identity = new(0, 0, 0, 1);

    public static FixedQuat FromYaw(Fixed degrees) => From((int)Circle.TurnOfDegrees(degrees), 0);

    /// <summary>The turn that makes forward point along the direction without leaning to a side. Identity for the zero direction.</summary>
    public static FixedQuat LookRotation(FixedVec3 direction)
    {
        var (x, y, z) = (direction.Normalized.X.Raw, direction.Normalized.Y.Raw, direction.Normalized.Z.Raw);
        var ground = SquareRoot.Of((ulong)(x * x + z * z));
        return From(Circle.TurnTo(x, z), -Circle.TurnTo(y, ground));
    }

    public readonly FixedVec3 Forward => this * FixedVec3.Forward;

    /// <summary>How far it turns about the up axis, in degrees, from 0 up to but not including 360.</summary>
    public readonly Fixed Yaw
    {
        get
        {
            var forward = Forward;
            var degrees = Circle.Degrees(Circle.TurnTo(forward.X.Raw, forward.Z.Raw));
            return degrees < 0 ? degrees + 360 : degrees;
        }
    }

    public static FixedVec3 operator *(FixedQuat turn, FixedVec3 v)
    {
        var axis = new FixedVec3(turn.X, turn.Y, turn.Z);
        var across = FixedVec3.Cross(axis, v) * 2;
        return v + across * turn.W + FixedVec3.Cross(axis, across);
    }

    public static bool operator ==(FixedQuat a, FixedQuat b) => a.X == b.X && a.Y == b.Y && a.Z == b.Z && a.W == b.W;
    public static bool operator !=(FixedQuat a, FixedQuat b) => !(a == b);

    public readonly bool Equals(FixedQuat other) => this == other;
    public override readonly bool Equals(object? obj) => obj is FixedQuat other && this == other;
    public override readonly int GetHashCode() => ((X.GetHashCode() * 31 + Y.GetHashCode()) * 31 + Z.GetHashCode()) * 31 + W.GetHashCode();
    public override readonly string ToString() => $"({X}, {Y}, {Z}, {W})";

    /// <summary>First down by the pitch, then about the up axis by the yaw, both as shares of a turn.</summary>
    private static FixedQuat From(long yaw, long pitch)
    {
        var (sinYaw, cosYaw) = SineAndCosine(yaw >> 1);
        var (sinPitch, cosPitch) = SineAndCosine(pitch >> 1);
        return new(cosYaw * sinPitch, sinYaw * cosPitch, -sinYaw * sinPitch, cosYaw * cosPitch);
    }

    private static (Fixed, Fixed) SineAndCosine(long turn) =>
        (Circle.Sine((uint)turn), Circle.Sine((uint)turn + Circle.QuarterTurn));
}
