namespace Cairnfall.Sim;

public struct TreantRootsSpellEffect : IComponent
{
    public Fixed delay;
    public PhysicQueryIndex attackQueryIndex;
    public Fixed radius;
    public Fixed damage;
    public Fixed rootDuration;
    public Timer delayTimer;
    public Timer rootTimer;
}
