namespace Cairnfall.Sim;

public struct GolemSpellScroll : IComponent
{
    public Timer castTime;
}

public struct GolemSpellEffect : IComponent
{
    public Fixed duration;
    public PhysicQueryIndex queryIndex;
}
