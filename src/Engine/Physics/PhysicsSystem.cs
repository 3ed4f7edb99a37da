namespace Cairnfall.Engine;

/// <summary>The physics step: reads all positions, reports contacts and answers the tick's queries. It moves nothing.</summary>
public sealed class PhysicsSystem : TickSystem
{
    public override void Update(Frame frame) => frame.Physics.Step();
}
