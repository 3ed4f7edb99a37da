namespace Cairnfall.Engine;

public record struct PhysicsHit
{
    /// <summary>None for a static collider of the map.</summary>
    public EntityHandle Entity { get; set; }
    public int Layer { get; set; }

    /// <summary>The point of contact, on the collider's surface.</summary>
    public FixedVec3 Point { get; set; }

    /// <summary>A unit vector from the collider towards the query shape.</summary>
    public FixedVec3 Normal { get; set; }

    /// <summary>How much of a line or sweep lies before the hit, 0 to 1.</summary>
    public Fixed Share { get; set; }

    /// <summary>How far an overlapping shape would have to move along the normal to be free.</summary>
    public Fixed Depth { get; set; }

    public readonly bool IsStatic => !Entity.IsValid;
}
