namespace Cairnfall.Engine;

/// One collider that a query met.
public readonly record struct PhysicsHit
{
    /// Nobody when it is a part of the map.
    public EntityHandle Entity { get; init; }
    public int Layer { get; init; }

    /// Where it was met, on its surface.
    public FixedVec3 Point { get; init; }

    /// From the collider that was met toward the asking shape, 1 long.
    public FixedVec3 Normal { get; init; }

    /// How much of a line or sweep lies before the hit, 0 to 1.
    public Fixed Share { get; init; }

    /// How far an overlapping shape would have to move along the normal to be free.
    public Fixed Depth { get; init; }

    public bool IsStatic => !Entity.IsValid;
}
