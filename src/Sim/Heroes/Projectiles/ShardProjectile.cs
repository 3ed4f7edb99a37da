namespace Cairnfall.Sim;

public struct ShardProjectile : IComponent
{
    public FrameBool isSpecial;
}
