namespace Cairnfall.Sim;

/// Holds the health of the whole frog family, including frogs that have not spawned yet.
public struct FrogBossNpcContainer : IComponent
{
    public EntityHandle bossRef;
    public Fixed tempHealth;

    /// The number of splits from the first frog down to the smallest.
    public int minionDepth;
    public DamageType type;
}
