namespace Cairnfall.Engine;

/// <summary>Two colliders that touch. For triggers, Entity owns the trigger.</summary>
public readonly record struct Contact(EntityHandle Entity, EntityHandle Other, int Layer)
{
    /// <summary>The other side is part of the map.</summary>
    public bool IsStatic => !Other.IsValid;
}
