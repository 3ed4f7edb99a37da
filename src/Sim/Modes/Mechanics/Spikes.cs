namespace Cairnfall.Sim;

public struct Spikes : IComponent
{
    public Fixed damage;

    /// Seconds from stepping on the spikes to the damage.
    public Fixed damageDelay;
    public Fixed cooldown;
    public Timer damageDelayTimer;
    public Timer cooldownTimer;
    public FrameBool markedAsObstacle;
}
