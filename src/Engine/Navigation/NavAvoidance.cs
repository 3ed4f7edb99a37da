namespace Cairnfall.Engine;

/// Somebody who keeps clear of others while he walks, and whom others keep clear of. His body is that of his collider.
public struct NavAvoidanceAgent : IComponent
{
    /// The physics layer on which others see him.
    [ReadBy<LayerName>] public int Layer;

    /// The layers that he keeps clear of. 0: he neither avoids nor is avoided.
    [ReadBy<LayerMask>] public int Mask;

    /// Where he stood in the last step: the difference is his speed.
    [WorldPosition] internal FixedVec3 LastPosition;
}

/// A round place to keep clear of. It follows its entity.
public struct NavAvoidanceObstacle : IComponent
{
    public FrameBool Active;
    public Fixed Radius;

    /// Units a second.
    public FixedVec2 Velocity;

    /// The physics layer on which walkers see it.
    [ReadBy<LayerName>] public int Layer;
}
