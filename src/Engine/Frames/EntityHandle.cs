namespace Cairnfall.Engine;

/// Names an entity: its slot, and which of the slot's tenants it is. The default value names nobody.
public readonly struct EntityHandle(int index, int version) : IEquatable<EntityHandle>
{
    public readonly int Index = index;
    public readonly int Version = version;

    public static readonly EntityHandle None = default;

    /// Says only that a name was given; the entity may be gone since. Frame.Exists tells.
    public bool IsValid => Version != 0;

    public static bool operator ==(EntityHandle a, EntityHandle b) => a.Index == b.Index && a.Version == b.Version;
    public static bool operator !=(EntityHandle a, EntityHandle b) => !(a == b);

    public bool Equals(EntityHandle other) => this == other;
    public override bool Equals(object? obj) => obj is EntityHandle other && this == other;
    public override int GetHashCode() => Index * 31 + Version;
    public override string ToString() => IsValid ? $"E.{Index:00000}.{Version:000}" : "E.none";
}
