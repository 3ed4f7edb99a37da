namespace Cairnfall.Sim;

/// In units and seconds.
public struct MovementData
{
    public Fixed maxMovementSpeed;

    /// How quickly the direction follows the wish.
    public Fixed acceleration;
    public Fixed freeFallSpeed;
}
