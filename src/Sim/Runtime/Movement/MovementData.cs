namespace Cairnfall.Sim;

/// <summary>The movement settings of a character, in units and seconds.</summary>
public struct MovementData
{
    public Fixed maxMovementSpeed;

    /// <summary>How quickly the direction follows the input.</summary>
    public Fixed acceleration;
    public Fixed freeFallSpeed;
}
