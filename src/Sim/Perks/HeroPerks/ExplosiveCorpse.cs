namespace Cairnfall.Sim;

/// Marks an enemy whose corpse will explode.
public struct ExplosiveCorpse : IComponent
{
    public Fixed radius;
}
