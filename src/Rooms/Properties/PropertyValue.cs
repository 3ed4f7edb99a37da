using System.Text;

namespace Cairnfall.Rooms;

/// <summary>The value of a room's or player's property: a string, int, long or bool. Values of different types are never equal.</summary>
public readonly record struct PropertyValue
{
    private enum Kind : byte { Int, Long, Bool, Text }

    private readonly Kind kind;
    private readonly long number;
    private readonly string? text;

    private PropertyValue(Kind kind, long number, string? text = null)
    {
        this.kind = kind;
        this.number = number;
        this.text = text;
    }

    public static implicit operator PropertyValue(int value) => new(Kind.Int, value);
    public static implicit operator PropertyValue(long value) => new(Kind.Long, value);
    public static implicit operator PropertyValue(bool value) => new(Kind.Bool, value ? 1 : 0);
    public static implicit operator PropertyValue(string value) => new(Kind.Text, 0, value);

    /// <summary>An upper bound of the bytes on the wire.</summary>
    internal int Size => 1 + sizeof(long) + Encoding.UTF8.GetByteCount(text ?? "");

    internal object Boxed => kind switch
    {
        Kind.Int => (int)number,
        Kind.Long => number,
        Kind.Bool => number != 0,
        _ => text!,
    };

    public override string ToString() => $"{Boxed}";

    internal bool IsBelow(PropertyValue other) => kind == other.kind && kind is Kind.Int or Kind.Long && number < other.number;

    internal WireWriter Write(WireWriter wire) => kind switch
    {
        Kind.Int => wire.Enum(kind).Int32((int)number),
        Kind.Long => wire.Enum(kind).Int64(number),
        Kind.Bool => wire.Enum(kind).Bool(number != 0),
        _ => wire.Enum(kind).Text(text!),
    };

    internal static PropertyValue Read(ref WireReader wire) => wire.Enum<Kind>() switch
    {
        Kind.Int => (PropertyValue)wire.Int32(),
        Kind.Long => (PropertyValue)wire.Int64(),
        Kind.Bool => (PropertyValue)wire.Bool(),
        _ => (PropertyValue)wire.Text(Limits.RoomPropertyBytes),
    };
}
