namespace Cairnfall.Engine;

/// An entity that avoids others while it walks and is avoided by them. Its size is that of its collider.
public partial struct NavAvoidanceAgent : IComponent
{
    /// The physics layer on which other agents see it.
    [ReadBy<LayerName>] public int Layer;

    /// The layers that it avoids. With 0 it neither avoids nor is avoided.
    [ReadBy<LayerMask>] public int Mask;

    /// How far it keeps from other agents, in units: figures may be wider than their colliders.
    public Fixed Room;

    /// The position in the last step, from which its velocity is derived.
    [WorldPosition] internal FixedVec3 LastPosition;
}

/// A circular obstacle that agents avoid. It follows its entity.
public partial struct NavAvoidanceObstacle : IComponent
{
    public FrameBool Active;
    public Fixed Radius;

    /// Units a second.
    public FixedVec2 Velocity;

    /// The physics layer on which walkers see it.
    [ReadBy<LayerName>] public int Layer;

    /// Agents on these layers walk through it, whatever their mask.
    [ReadBy<LayerMask>] public int IgnoredBy;
}
