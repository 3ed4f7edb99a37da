namespace Cairnfall.Sim;

public struct RainOfArrowsScroll : IComponent
{
    public DamageOverTime damageOverTime;
    public Fixed delay;
}

public struct RainOfArrowsEffect : IComponent
{
    public Timer delayTimer;
    public Timer ticksTimer;
    public PhysicQueryIndex queryIndex;
    public int leftTicks;
}
