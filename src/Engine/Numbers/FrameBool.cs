/*
 * Stores a truth value as a whole int and converts to and from bool implicitly, so callers can use
 * it like a bool.
 */
namespace Cairnfall.Engine;

/// <summary>A boolean for frame state: 32 bits that are 0 or 1, never anything else.</summary>
public readonly struct FrameBool(bool value) : IEquatable<FrameBool>
{
    /// <summary>
    /// The default value is false. Equality and hash use this number directly, which works because
    /// true is stored only as 1.
    /// </summary>
    private readonly int value = value ? 1 : 0;

    public static implicit operator bool(FrameBool b) => b.value != 0;
    public static implicit operator FrameBool(bool b) => new(b);
    public static bool operator ==(FrameBool a, FrameBool b) => a.value == b.value;
    public static bool operator !=(FrameBool a, FrameBool b) => a.value != b.value;

    public bool Equals(FrameBool other) => value == other.value;
    public override bool Equals(object? obj) => obj is FrameBool other && value == other.value;
    public override int GetHashCode() => value;
    public override string ToString() => value != 0 ? "true" : "false";
}
