namespace Cairnfall.Engine;

/// One collider that a query met.
public record struct PhysicsHit
{
    /// Nobody when it is a part of the map.
    public EntityHandle Entity { get; internal set; }
    public int Layer { get; internal set; }

    /// Where it was met, on its surface.
    public FixedVec3 Point { get; internal set; }

    /// From the collider that was met toward the asking shape, 1 long.
    public FixedVec3 Normal { get; internal set; }

    /// How much of a line or sweep lies before the hit, 0 to 1.
    public Fixed Share { get; internal set; }

    /// How far an overlapping shape would have to move along the normal to be free.
    public Fixed Depth { get; internal set; }

    public readonly bool IsStatic => !Entity.IsValid;
}
