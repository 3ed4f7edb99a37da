namespace Cairnfall.Sim;

/// An area that hits every target inside once, after a delay.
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

    /// Destroy the entity when the area ends.
    public FrameBool destroyEntity;
    public FrameBool isExplosion;
}
