namespace Cairnfall.Engine;

/// <summary>Advances the clock of behaviour trees. It is a system, so the clock stops during a pause.</summary>
public sealed class BehaviourClockSystem : TickSystem
{
    public override void Update(Frame frame) => frame.Engine.BehaviourTime += frame.DeltaTime;
}
