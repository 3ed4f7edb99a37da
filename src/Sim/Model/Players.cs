namespace Cairnfall.Sim;

/// The hero belongs to a human player.
public partial struct RealPlayer : IComponent
{
    public PlayerSlot playerRef;
}

public partial struct RealPlayerInputProvider : IComponent
{
    public PlayerSlot playerRef;
    public int lastDeserializationFrame;

    /// What the player does in this tick.
    public InputData inputData;
}
