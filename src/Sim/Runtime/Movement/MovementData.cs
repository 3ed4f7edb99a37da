namespace Cairnfall.Sim;

/// The movement settings of a character, in units and seconds.
public struct MovementData
{
    public Fixed maxMovementSpeed;

    /// How quickly the direction follows the input.
    public Fixed acceleration;
    public Fixed freeFallSpeed;
}
