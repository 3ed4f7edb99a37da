namespace Cairnfall.Engine;

/// Advances the clock of behaviour trees. It is a system, so the clock stops during a pause.
public sealed class BehaviourClockSystem : TickSystem
{
    public override void Update(Frame frame) => frame.Engine.BehaviourTime += frame.DeltaTime;
}
