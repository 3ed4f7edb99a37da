namespace Cairnfall.Engine;

/// Moves the clock of behaviour trees on. It is a system, so it stands during a pause.
public sealed class BehaviourClockSystem : TickSystem
{
    public override void Update(Frame frame) => frame.Engine.BehaviourTime += frame.DeltaTime;
}
