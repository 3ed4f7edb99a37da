namespace Cairnfall.Sim;

/// Holds the health of all frogs, those that are not born yet included.
public struct FrogBossNpcContainer : IComponent
{
    public EntityHandle bossRef;
    public Fixed tempHealth;

    /// How many times the first frog splits until its youngest.
    public int minionDepth;
    public DamageType type;
}
