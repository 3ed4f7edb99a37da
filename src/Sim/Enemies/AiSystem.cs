namespace Cairnfall.Sim;

/// What all thinking characters need in every tick.
public sealed class AiSystem : TickSystem
{
    public override void Update(Frame frame) { }
}
