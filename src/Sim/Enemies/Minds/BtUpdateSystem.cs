namespace Cairnfall.Sim;

/// Lets bots think.
public sealed class BtUpdateSystem : TickSystem
{
    public override void Update(Frame frame) { }
}
