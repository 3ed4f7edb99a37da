namespace Cairnfall.Sim;

/// <summary>From here on, physics has answered the queries of this tick.</summary>
public sealed class FirstUserPostPhysicsSystem : TickSystem
{
    public override void Update(Frame frame) => frame.MarkFrameStatePostPhysics();
}
