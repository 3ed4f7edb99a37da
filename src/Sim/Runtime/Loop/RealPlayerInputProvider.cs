namespace Cairnfall.Sim;

public partial struct RealPlayerInputProvider : IComponent
{
    public PlayerSlot playerRef;
    public int lastDeserializationFrame;

    /// <summary>What the player does in this tick.</summary>
    public InputData inputData;

    public readonly InputData GetInput(Frame frame) => inputData;
}
