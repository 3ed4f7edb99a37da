/*
 * Holds a text inside the struct itself, as a count of used bytes and a fixed 30-byte buffer, so
 * that copying the value copies the text. FromString is where both fields are written. Bytes views
 * the used part, and comparing, hashing and decoding all read through it.
 */
using System.Runtime.CompilerServices;
using System.Text;

namespace Cairnfall.Engine;

/// <summary>A short text inside a component: up to 30 bytes of UTF-8. A longer one is cut after the last character that fits.</summary>
public struct FixedUtf8String32 : IEquatable<FixedUtf8String32>
{
    public const int Capacity = 30;

    private ushort byteCount;
    private Characters bytes;

    public readonly int ByteCount => byteCount;

    /// <summary>
    /// The span points into this very variable, so it must not outlive it.
    /// </summary>
    [System.Diagnostics.CodeAnalysis.UnscopedRef]
    public readonly ReadOnlySpan<byte> Bytes => ((ReadOnlySpan<byte>)bytes)[..byteCount];

    public static FixedUtf8String32 FromString(string? text)
    {
        var result = default(FixedUtf8String32);
        foreach (var character in (text ?? "").EnumerateRunes())
        {
            // A character that needs more bytes than remain is not written at all: after 29 ASCII
            // letters, a two-byte é ends the text at 29 bytes.
            if (!character.TryEncodeToUtf8(((Span<byte>)result.bytes)[result.byteCount..], out var written))
                break;
            result.byteCount += (ushort)written;
        }
        return result;
    }

    public static implicit operator FixedUtf8String32(string? text) => FromString(text);

    public static bool operator ==(FixedUtf8String32 a, FixedUtf8String32 b) => a.Equals(b);
    public static bool operator !=(FixedUtf8String32 a, FixedUtf8String32 b) => !a.Equals(b);

    public readonly bool Equals(FixedUtf8String32 other) => Bytes.SequenceEqual(other.Bytes);
    /// <summary>
    /// Compares with the whole text, so one that FromString had to cut does not equal its own
    /// result.
    /// </summary>
    public readonly bool Equals(string text) => ToString() == text;
    public override readonly bool Equals(object? obj)
        => obj is FixedUtf8String32 other ? Equals(other) : obj is string text && Equals(text);

    public override readonly int GetHashCode()
    {
        var hash = 67 * 31 + byteCount;
        foreach (var one in Bytes)
            hash = hash * 31 + one;
        return hash;
    }

    public override readonly string ToString() => Encoding.UTF8.GetString(Bytes);

    [InlineArray(Capacity)]
    private struct Characters
    {
        private byte first;
    }
}
