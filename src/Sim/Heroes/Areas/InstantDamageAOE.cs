namespace Cairnfall.Sim;

/// Hits everybody inside once, after a delay.
public struct InstantDamageAOE : IComponent
{
    public FrameBool initialized;
    public Timer cooldownTimer;
    public PhysicQueryIndex physicIndex;
    public InstantDamageAOEStruct parameters;
    public DamageType damageType;
}

public struct InstantDamageAOEStruct
{
    public Fixed pushTime, pushMomentum;
    public Fixed damage;

    /// Seconds until it hits.
    public Fixed cooldown;
    public int mask;
    public SimShape shape;

    /// The entity goes with the area.
    public FrameBool destroyEntity;
    public FrameBool isExplosion;
}
