namespace Cairnfall.Sim;

/// From here on, physics has answered the queries of this tick.
public sealed class FirstUserPostPhysicsSystem : TickSystem
{
    public override void Update(Frame frame) => frame.MarkFrameStatePostPhysics();
}
