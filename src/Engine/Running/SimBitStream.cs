using System.Diagnostics.CodeAnalysis;
using System.Text;
using System.Text.Unicode;

namespace Cairnfall.Engine;

/// <summary>
/// A bit stream for records. One routine serves both directions: writing reads each ref argument, reading assigns it. Bit n of the
/// stream is bit n % 8 of byte n / 8, and values begin with their lowest bit.
/// </summary>
public sealed class SimBitStream
{
    public const int Capacity = 8192;

    public delegate void ItemAction<T>(SimBitStream stream, ref T item);

    private readonly byte[] bytes;
    private int position;

    public SimBitStream() => bytes = new byte[Capacity];

    /// <summary>Reads what another stream wrote.</summary>
    public SimBitStream(byte[] written)
    {
        if (written.Length > Capacity)
            throw new UnreadableStreamException($"{written.Length} bytes, more than any record has");
        bytes = written;
        IsReading = true;
    }

    public bool IsReading { get; }

    /// <summary>The bytes that hold what was written so far.</summary>
    public byte[] ToArray() => bytes[..((position + 7) / 8)];

    public void Serialize(ref int value) => value = (int)Bits((uint)value, 32);
    public void Serialize(ref byte value) => value = (byte)Bits(value, 8);
    public void Serialize(ref bool value) => value = Bits(value ? 1u : 0, 1) != 0;
    public void Serialize(ref Fixed value) => value = Fixed.FromRaw((long)LongBits((ulong)value.Raw));
    public void Serialize(ref AssetId value) => value = new AssetId(LongBits(value.Value));

    public void Serialize<T>(ref AssetId<T> value) where T : ConfigAsset => value = (AssetId<T>)new AssetId(LongBits(value.Id.Value));

    /// <summary>Distinguishes null from empty.</summary>
    public void Serialize(ref string? text)
    {
        if (Bits(text == null ? 1u : 0, 1) != 0)
        {
            text = null;
            return;
        }
        var characters = IsReading ? [] : Encoding.UTF8.GetBytes(text!);
        if (characters.Length > ushort.MaxValue)
            throw new ArgumentOutOfRangeException(nameof(text), $"{characters.Length} bytes of text, {ushort.MaxValue} fit");
        var count = (int)Bits((uint)characters.Length, 16);
        if (IsReading)
            characters = new byte[Held(count, 8)];
        foreach (ref var one in characters.AsSpan())
            Serialize(ref one);

        // Replacement characters are longer than the bytes they stand for: the record might not fit when it is written again.
        text = Utf8.IsValid(characters) ? Encoding.UTF8.GetString(characters) : throw new UnreadableStreamException("a text is not UTF-8");
    }

    /// <summary>The length alone. Records repeat it ahead of most arrays; reading skips it.</summary>
    public void SerializeLength<T>(T[]? array)
    {
        var length = array?.Length ?? 0;
        Serialize(ref length);
        Held(length, 1);
    }

    /// <summary>The length and every item. A null array reads back as an empty one.</summary>
    public void Serialize<T>([NotNull] ref T[]? array, ItemAction<T> serializeItem)
    {
        array ??= [];
        var length = array.Length;
        Serialize(ref length);
        if (!IsReading)
        {
            foreach (ref var item in array.AsSpan())
                serializeItem(this, ref item);
            return;
        }

        // Grow item by item, so that a forged length cannot force a large allocation.
        var items = new List<T>();
        for (var left = Held(length, 1); left > 0; left--)
        {
            var item = default(T)!;
            serializeItem(this, ref item);
            items.Add(item);
        }
        array = [.. items];
    }

    private ulong LongBits(ulong value)
    {
        ulong low = Bits((uint)value, 32);
        return low | (ulong)Bits((uint)(value >> 32), 32) << 32;
    }

    /// <summary>Writes the lowest bits of the value, or reads as many.</summary>
    private uint Bits(uint value, int count)
    {
        if (count > bytes.Length * 8 - position)
        {
            throw IsReading
                ? new UnreadableStreamException("it ends too early")
                : new ArgumentOutOfRangeException(nameof(value), $"a record of more than {Capacity} bytes");
        }
        var read = 0u;
        for (var bit = 0; bit < count; bit++, position++)
        {
            if (IsReading)
                read |= ((uint)bytes[position / 8] >> position % 8 & 1) << bit;
            else
                bytes[position / 8] |= (byte)((value >> bit & 1) << position % 8);
        }
        return IsReading ? read : value;
    }

    /// <summary>While reading, throws unless the rest of the stream can hold that many items.</summary>
    private int Held(int count, int bitsEach)
    {
        if (IsReading && (count < 0 || (long)count * bitsEach > bytes.Length * 8 - position))
            throw new UnreadableStreamException($"a length of {count}");
        return count;
    }
}
