namespace Cairnfall.Engine;

/// Where an entity stands and how it is turned. Rules write it at any time; colliders follow once a tick.
public struct SimTransform : IComponent
{
    /// Moves along when the map is set back, also from the origin: here zero is a place like any other.
    public FixedVec3 Position;
    public FixedQuat Rotation;
}
