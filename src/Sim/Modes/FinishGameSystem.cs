namespace Cairnfall.Sim;

/// Ends the match a moment after it was won or lost.
public sealed class FinishGameSystem : TickSystem
{
    public override void Update(Frame frame) { }
}
