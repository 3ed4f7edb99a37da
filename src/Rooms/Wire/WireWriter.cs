using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace Cairnfall.Rooms;

/// <summary>Writes what WireReader reads, into a buffer that grows and is reused. Calls can be chained.</summary>
public sealed class WireWriter
{
    private byte[] buffer = new byte[256];

    public int Length { get; private set; }

    /// <summary>Valid until the next write.</summary>
    public ReadOnlySpan<byte> Written => buffer.AsSpan(0, Length);

    public WireWriter Clear()
    {
        Length = 0;
        return this;
    }

    public WireWriter Byte(byte value) => Raw([value]);
    public WireWriter Bool(bool value) => Byte(value ? (byte)1 : (byte)0);
    public WireWriter Int32(int value) => UInt32((uint)value);
    public WireWriter Int64(long value) => UInt64((ulong)value);
    public WireWriter Enum<T>(T value) where T : unmanaged, Enum => Byte(Unsafe.BitCast<T, byte>(value));
    public WireWriter Bytes(ReadOnlySpan<byte> bytes) => Count(bytes.Length).Raw(bytes);

    public WireWriter UInt32(uint value)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(Append(sizeof(uint)), value);
        return this;
    }

    public WireWriter UInt64(ulong value)
    {
        BinaryPrimitives.WriteUInt64LittleEndian(Append(sizeof(ulong)), value);
        return this;
    }

    /// <summary>A number that is not negative, in seven bits a byte: one byte below 128, two below 16,384.</summary>
    public WireWriter Count(int value)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(value);
        for (; value >= 0x80; value >>= 7)
            Byte((byte)(value | 0x80));
        return Byte((byte)value);
    }

    public WireWriter Raw(ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(Append(bytes.Length));
        return this;
    }

    public WireWriter Text(string text)
    {
        var length = Encoding.UTF8.GetByteCount(text);
        Encoding.UTF8.GetBytes(text, Count(length).Append(length));
        return this;
    }

    /// <summary>Writes any text so that WireReader.Label accepts it: cut to `most` bytes, control characters replaced.</summary>
    public WireWriter Label(string text, int most) => Text(Labels.Fit(text, most));

    private Span<byte> Append(int length)
    {
        if (Length + length > buffer.Length)
            Array.Resize(ref buffer, Math.Max(Length + length, 2 * buffer.Length));
        Length += length;
        return buffer.AsSpan(Length - length, length);
    }
}
