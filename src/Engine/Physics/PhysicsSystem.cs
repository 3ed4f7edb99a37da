namespace Cairnfall.Engine;

/// The physics step: reads where everybody stands, reports contacts, answers the queries of the tick. It moves nobody.
public sealed class PhysicsSystem : TickSystem
{
    public override void Update(Frame frame) => frame.Physics.Step();
}
