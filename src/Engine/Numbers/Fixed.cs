using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>
/// The simulation's fixed-point number: 64 bits, 16 of them for the fraction; the same on every machine. Pack = 4 keeps every
/// struct that holds one free of padding, whose bytes would spoil hashes.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly partial struct Fixed(long raw) : IEquatable<Fixed>, IComparable<Fixed>
{
    public const int FractionBits = 16;

    public readonly long Raw = raw;

    public static readonly Fixed Zero = default;
    public static readonly Fixed One = new(1L << FractionBits);
    public static readonly Fixed Half = new(1L << (FractionBits - 1));

    /// <summary>"Unset", "no distance", "no limit". Test for it before adding to it.</summary>
    public static readonly Fixed MaxValue = new(long.MaxValue);

    /// <summary>The largest number that still survives arithmetic: 32767.99998.</summary>
    public static readonly Fixed UsableMax = new(0x7FFFFFFF);

    public static readonly Fixed Pi = new(205887);
    public static readonly Fixed RadiansToDegrees = new(3754936);

    /// <summary>Slightly too small (1143 / 65536). A rule that converts degrees with Pi / 180 does so on purpose.</summary>
    public static readonly Fixed DegreesToRadians = new(1143);

    public static Fixed FromRaw(long raw) => new(raw);

    /// <summary>The way to write a fraction in code: Ratio(53, 100) is 0.53.</summary>
    public static Fixed Ratio(long numerator, long denominator) => new((numerator << FractionBits) / denominator);

    public static implicit operator Fixed(int whole) => new((long)whole << FractionBits);

    /// <summary>Drops the fraction, toward minus infinity.</summary>
    public static explicit operator int(Fixed value) => (int)(value.Raw >> FractionBits);

    public static Fixed operator +(Fixed a, Fixed b) => new(a.Raw + b.Raw);
    public static Fixed operator -(Fixed a, Fixed b) => new(a.Raw - b.Raw);
    public static Fixed operator -(Fixed a) => new(-a.Raw);
    public static Fixed operator *(Fixed a, Fixed b) => new((a.Raw * b.Raw) >> FractionBits);
    public static Fixed operator *(Fixed a, int b) => new(a.Raw * b);
    public static Fixed operator *(int a, Fixed b) => new(a * b.Raw);

    /// <summary>Rounds toward zero. Dividing by zero gives zero, so rules need not test for it.</summary>
    public static Fixed operator /(Fixed a, Fixed b) => new(Divide(a.Raw << FractionBits, b.Raw));
    public static Fixed operator /(Fixed a, int b) => new(Divide(a.Raw, b));
    public static Fixed operator %(Fixed a, Fixed b) => new(a.Raw - Divide(a.Raw, b.Raw) * b.Raw);

    public static bool operator ==(Fixed a, Fixed b) => a.Raw == b.Raw;
    public static bool operator !=(Fixed a, Fixed b) => a.Raw != b.Raw;
    public static bool operator <(Fixed a, Fixed b) => a.Raw < b.Raw;
    public static bool operator >(Fixed a, Fixed b) => a.Raw > b.Raw;
    public static bool operator <=(Fixed a, Fixed b) => a.Raw <= b.Raw;
    public static bool operator >=(Fixed a, Fixed b) => a.Raw >= b.Raw;

    public bool Equals(Fixed other) => Raw == other.Raw;
    public override bool Equals(object? obj) => obj is Fixed other && Raw == other.Raw;
    public override int GetHashCode() => (int)Raw ^ (int)(Raw >> 32);
    public int CompareTo(Fixed other) => Raw.CompareTo(other.Raw);

    /// <summary>long.MinValue / -1 would trap; here it wraps, like all other arithmetic.</summary>
    private static long Divide(long a, long b) => b is 0 or -1 ? a * b : a / b;
}
