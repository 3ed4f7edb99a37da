namespace Cairnfall.Sim;

public struct IceBombScroll : IComponent
{
    public Fixed delay;
    public Fixed Damage;
    public AssetId iceBombProjectile;
}

public struct IceBombEffect : IComponent;
