namespace Cairnfall.Sim;

public struct Spikes : IComponent
{
    public Fixed damage;

    /// Seconds from a step on them to the sting.
    public Fixed damageDelay;
    public Fixed cooldown;
    public Timer damageDelayTimer;
    public Timer cooldownTimer;
    public FrameBool markedAsObstacle;
}
