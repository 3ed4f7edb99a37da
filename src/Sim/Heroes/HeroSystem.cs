namespace Cairnfall.Sim;

/// Keeps the positions of the heroes for everybody.
public sealed class HeroSystem : TickSystem
{
    public override void Update(Frame frame) { }
}
