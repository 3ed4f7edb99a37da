namespace Cairnfall.Sim;

public enum LavaState { Cooldown = 0, PreWarm = 1, On = 2 }

public struct Lava : IComponent
{
    /// Seconds added to the first cooldown, so that neighbouring vents burn in turn.
    public Fixed phaseDelay;
    public Fixed preWarmDuration;
    public Fixed OnDuration;
    public Fixed cooldown;
    public Fixed damage;
    public Timer stateTimer;
    public Timer damageTimer;
    public LavaState state;
    public Fixed colliderSize;
    public PhysicQueryIndex attackQueryIndex;
}
