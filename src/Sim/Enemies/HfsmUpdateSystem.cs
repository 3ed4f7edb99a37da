namespace Cairnfall.Sim;

/// Lets enemies think.
public sealed class HfsmUpdateSystem : TickSystem
{
    public override void Update(Frame frame) { }
}
