namespace Cairnfall.Engine;

/// <summary>A piece of the map that never moves: ground, walls, rocks.</summary>
public readonly record struct StaticCollider(SimShape Shape, FixedVec3 Position, int Layer)
{
    public FixedQuat Rotation { get; init; } = FixedQuat.Identity;

    public StaticCollider MovedBy(FixedVec3 offset) => this with { Position = Position + offset };
}
