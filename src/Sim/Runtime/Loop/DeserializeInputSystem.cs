namespace Cairnfall.Sim;

/// Turns the input words of the tick into what heroes do.
public sealed class DeserializeInputSystem : TickSystem
{
    public override void Update(Frame frame) { }
}
