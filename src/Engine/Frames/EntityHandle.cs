namespace Cairnfall.Engine;

/// <summary>A reference to an entity: its slot and the slot's version. The default value is None.</summary>
public readonly struct EntityHandle(int index, int version) : IEquatable<EntityHandle>
{
    public readonly int Index = index;
    public readonly int Version = version;

    public static readonly EntityHandle None = default;

    /// <summary>Only says that the handle is not None; the entity may be gone since. Use Frame.Exists for that.</summary>
    public bool IsValid => Version != 0;

    public static bool operator ==(EntityHandle a, EntityHandle b) => a.Index == b.Index && a.Version == b.Version;
    public static bool operator !=(EntityHandle a, EntityHandle b) => !(a == b);

    public bool Equals(EntityHandle other) => this == other;
    public override bool Equals(object? obj) => obj is EntityHandle other && this == other;
    public override int GetHashCode() => Index * 31 + Version;
    public override string ToString() => IsValid ? $"E.{Index:00000}.{Version:000}" : "E.none";
}
