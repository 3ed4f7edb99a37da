namespace Cairnfall.Engine;

/// An entity's position and rotation. Rules write it at any time; colliders follow once a tick.
public partial struct SimTransform : IComponent
{
    /// Shifted with the map even when it is zero, unlike [WorldPosition] fields.
    public FixedVec3 Position;
    public FixedQuat Rotation;
}
