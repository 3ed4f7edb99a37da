namespace Cairnfall.Engine;

/// One collider that a query met.
public record struct PhysicsHit
{
    /// Nobody when it is a part of the map.
    public EntityHandle Entity { get; set; }
    public int Layer { get; set; }

    /// Where it was met, on its surface.
    public FixedVec3 Point { get; set; }

    /// From the collider that was met toward the asking shape, 1 long.
    public FixedVec3 Normal { get; set; }

    /// How much of a line or sweep lies before the hit, 0 to 1.
    public Fixed Share { get; set; }

    /// How far an overlapping shape would have to move along the normal to be free.
    public Fixed Depth { get; set; }

    public readonly bool IsStatic => !Entity.IsValid;
}
