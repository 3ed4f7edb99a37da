namespace Cairnfall.Sim;

public partial struct RealPlayerInputProvider : IComponent
{
    public PlayerSlot playerRef;
    public int lastDeserializationFrame;

    /// What the player does in this tick.
    public InputData inputData;

    public readonly InputData GetInput(Frame frame) => inputData;
}
