namespace Cairnfall.Sim;

/// Its corpse explodes.
public struct ExplosiveCorpse : IComponent
{
    public Fixed radius;
}
