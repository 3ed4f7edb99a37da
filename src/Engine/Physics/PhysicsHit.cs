namespace Cairnfall.Engine;

/// One collider that a query hit.
public record struct PhysicsHit
{
    /// None for a static collider of the map.
    public EntityHandle Entity { get; set; }
    public int Layer { get; set; }

    /// The point of contact, on the collider's surface.
    public FixedVec3 Point { get; set; }

    /// A unit vector from the collider towards the query shape.
    public FixedVec3 Normal { get; set; }

    /// How much of a line or sweep lies before the hit, 0 to 1.
    public Fixed Share { get; set; }

    /// How far an overlapping shape would have to move along the normal to be free.
    public Fixed Depth { get; set; }

    public readonly bool IsStatic => !Entity.IsValid;
}
