namespace Cairnfall.Sim;

public enum AOEId { None = 0, InstantDamageAOE = 1, DamageOverTimeAOE = 2 }

/// Says which kind of area the entity carries.
public partial struct AOEComponent : IComponent
{
    public AOEId aoeId;
}

/// Hits everybody inside once, after a delay.
public partial struct InstantDamageAOE : IComponent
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

/// Hits everybody inside again and again.
public partial struct DamageOverTimeAOE : IComponent
{
    public Timer delayTimer;
    public Timer durationTimer;
    public Timer tickTimer;
    public PhysicQueryIndex queryIndex;
    public DamageOverTimeAOEStruct parameters;
    public FrameListPtr<ModifierWithParameters> modifiersWithParametersList;
    public FrameHashSetPtr<EntityHandle> hitEntities;
}

public struct DamageOverTimeAOEStruct
{
    /// Seconds until it begins.
    public Fixed delay;
    public Fixed modifierDuration;
    public DamageOverTime damageOverTime;
    public int mask;
    public SimShape shape;

    /// The entity goes with the area.
    public FrameBool destroyEntity;
}

/// The first four follow from the rates and the duration.
public partial struct DamageOverTime
{
    public Fixed totalDamage;
    public Fixed damagePerTick;

    /// Seconds from one hit to the next.
    public Fixed ticksFrequency;
    public int ticksCount;
    public Fixed damagePerSec;
    public Fixed ticksPerSec;
    public Fixed duration;
    public DamageType damageType;
}
