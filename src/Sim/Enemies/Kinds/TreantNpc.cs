namespace Cairnfall.Sim;

public struct TreantNpc : IComponent
{
    public Fixed delay;
    public PhysicQueryIndex attackQueryIndex;
    public Fixed range;
}
