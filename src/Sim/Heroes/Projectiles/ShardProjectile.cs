namespace Cairnfall.Sim;

public partial struct ShardProjectile : IComponent
{
    public FrameBool isSpecial;
}
