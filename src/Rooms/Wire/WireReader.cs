using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Unicode;

namespace Cairnfall.Rooms;

/// <summary>
/// Reads untrusted bytes and never throws. The first read that is out of bounds or out of range breaks the reader, and from then
/// on every read gives zero or empty. So read a whole message, then ask IsComplete before using any of it.
/// </summary>
public ref struct WireReader(ReadOnlySpan<byte> message)
{
    private ReadOnlySpan<byte> rest = message;

    public bool IsBroken { get; private set; }

    /// <summary>True if every read succeeded and no byte is left over.</summary>
    public readonly bool IsComplete => !IsBroken && rest.IsEmpty;

    public readonly int Remaining => rest.Length;

    /// <summary>Breaks the reader unless the caller's own check holds.</summary>
    public void Require(bool holds)
    {
        if (holds)
            return;
        IsBroken = true;
        rest = default;
    }

    public byte Byte() => Raw(1) is [var value] ? value : default;
    public bool Bool() => Count(1) == 1;
    public int Int32() => (int)UInt32();
    public long Int64() => (long)UInt64();
    public uint UInt32() => BinaryPrimitives.TryReadUInt32LittleEndian(Raw(sizeof(uint)), out var value) ? value : 0;
    public ulong UInt64() => BinaryPrimitives.TryReadUInt64LittleEndian(Raw(sizeof(ulong)), out var value) ? value : 0;

    /// <summary>A number from 0 to `most`, in seven bits a byte.</summary>
    public int Count(int most = int.MaxValue)
    {
        long value = 0;
        var hasMore = true;
        for (var shift = 0; hasMore && shift < 35; shift += 7)
        {
            var part = Byte();
            value |= (long)(part & 0x7F) << shift;
            hasMore = part >= 0x80;
        }
        Require(!hasMore && value <= most);
        return IsBroken ? 0 : (int)value;
    }

    /// <summary>A declared member of an enumeration whose underlying type is byte.</summary>
    public T Enum<T>() where T : unmanaged, Enum
    {
        var value = Unsafe.BitCast<byte, T>(Byte());
        Require(System.Enum.IsDefined(value));
        return IsBroken ? default : value;
    }

    /// <summary>Exactly `length` bytes, without a length before them.</summary>
    public ReadOnlySpan<byte> Raw(int length)
    {
        Require(length >= 0 && length <= rest.Length);
        if (IsBroken)
            return default;
        var bytes = rest[..length];
        rest = rest[length..];
        return bytes;
    }

    public ReadOnlySpan<byte> Rest() => Raw(rest.Length);

    /// <summary>A length of at most `most`, then that many bytes.</summary>
    public ReadOnlySpan<byte> Bytes(int most) => Raw(Count(most));

    /// <summary>Valid UTF-8 of at most `most` bytes.</summary>
    public string Text(int most)
    {
        var bytes = Bytes(most);
        Require(Utf8.IsValid(bytes));
        return IsBroken ? "" : Encoding.UTF8.GetString(bytes);
    }

    /// <summary>A text without control characters, and so safe to log or show.</summary>
    public string Label(int most)
    {
        var text = Text(most);
        Require(Labels.IsValid(text, most));
        return IsBroken ? "" : text;
    }
}
