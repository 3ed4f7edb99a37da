namespace Cairnfall.Engine;

/// <summary>An entity's position and rotation. Rules write it at any time; colliders follow once a tick.</summary>
public partial struct SimTransform : IComponent
{
    /// <summary>Shifted with the map even when it is zero, unlike [WorldPosition] fields.</summary>
    public FixedVec3 Position;
    public FixedQuat Rotation;
}
