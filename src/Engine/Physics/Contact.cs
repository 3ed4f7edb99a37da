namespace Cairnfall.Engine;

/// Two colliders that touch. For triggers, Entity owns the trigger.
public readonly record struct Contact(EntityHandle Entity, EntityHandle Other, int Layer)
{
    /// The other side is part of the map.
    public bool IsStatic => !Other.IsValid;
}
