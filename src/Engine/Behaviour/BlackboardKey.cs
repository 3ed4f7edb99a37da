using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>The key of a blackboard entry. Declared once, as a constant of the game, and compared by reference, not by name.</summary>
public abstract class BlackboardKey(string name, int size)
{
    public string Name { get; } = name;

    /// <summary>The entry is a world position and shifts with the map. Directions and offsets are not.</summary>
    public bool IsPlace { get; init; }

    /// <summary>The entry as a number, for nodes that compare: booleans count as 0 or 1.</summary>
    public NodeParameter<Fixed> AsNumber => new(key: this);

    /// <summary>In cells of a blackboard.</summary>
    internal int Size { get; } = size;

    internal abstract Fixed ToNumber(ref Fixed cell);
    internal abstract object ToValue(ref Fixed cell);

    public override string ToString() => Name;
}

/// <summary>A typed blackboard key. T is bool, byte, int, Fixed, FixedVec2, FixedVec3, EntityHandle or AssetId.</summary>
public sealed unsafe class BlackboardKey<T>(string name) : BlackboardKey(name, (sizeof(T) + sizeof(Fixed) - 1) / sizeof(Fixed))
    where T : unmanaged
{
    /// <summary>An entry with a start value, for a layout; the default is 0.</summary>
    public BlackboardEntry StartsAt(T value) => new() { Key = this, Start = (ref cell) => Unsafe.As<Fixed, T>(ref cell) = value };

    internal override Fixed ToNumber(ref Fixed cell)
    {
        if (typeof(T) == typeof(Fixed))
            return cell;
        if (typeof(T) == typeof(int))
            return Unsafe.As<Fixed, int>(ref cell);
        return typeof(T) == typeof(byte) || typeof(T) == typeof(bool) ? Unsafe.As<Fixed, byte>(ref cell) : Fixed.Zero;
    }

    internal override object ToValue(ref Fixed cell) => Unsafe.As<Fixed, T>(ref cell);
}
