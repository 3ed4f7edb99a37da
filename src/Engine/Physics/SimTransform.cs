namespace Cairnfall.Engine;

/// Where an entity stands and how it is turned. Rules write it at any time; colliders follow once a tick.
public struct SimTransform : IComponent
{
    [WorldPosition] public FixedVec3 Position;
    public FixedQuat Rotation;
}
