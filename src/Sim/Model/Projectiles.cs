namespace Cairnfall.Sim;

public enum ProjectileId { None = 0, UniversalProjectile = 1, BallisticProjectile = 2, ExplodingProjectile = 3 }

public enum ProjectileDestructionReason { RangeExceeded = 0, EnvironmentHit = 1, LivingObjectHit = 2, DestructionMask = 3 }

/// What all projectiles share. The kind's own component lies beside it.
public partial struct ProjectileComponent : IComponent
{
    public FixedVec3 direction;
    [WorldPosition] public FixedVec3 sourcePosition;
    public EntityHandle invoker;

    /// Only of what a hero's weapon fired.
    public EntityHandle weaponEntity;
    public Fixed level;
    public int damageMask;
    public Fixed damage;
    public Fixed range;
    public AssetId<ProjectileConfig> projectileConfig;

    /// What it does to its victims beside the damage.
    public FrameListPtr<ModifierData> _modifiers;

    /// Units per second; a ballistic projectile falls for 1 / speed seconds.
    public Fixed speed;

    /// Who was hit already: everybody is hit once.
    public FrameHashSetPtr<EntityHandle> damageHistory;
    public DamageType damageType;
}

public struct ProjectileHitDetails
{
    public FrameBool isRicochet;
    public FrameBool isSpecial;
}

/// Flies straight and hits what its box touches.
public partial struct UniversalProjectile : IComponent
{
    /// Flown so far.
    public Fixed distance;
    public Fixed pushMomentum, pushTime;

    /// Layers on which it ends.
    public int destructionMask;

    /// Half extents of its box.
    public FixedVec3 size;

    /// It looks for victims every so many ticks.
    public int projectileOverlapFreq;
    public PhysicQueryIndex attackQueryIndex;
}

/// Falls on a place and hits everybody around.
public partial struct BallisticProjectile : IComponent
{
    public Fixed radius;
    public Timer fallDurationTimer;
    public PhysicQueryIndex physicQueryIndex;
    public Fixed pushMomentum, pushTime;
    public Fixed savedSpeed;
}

/// Flies straight and bursts at the first touch.
public partial struct ExplodingProjectile : IComponent
{
    public Fixed radius;
    public Fixed explosionRadius;

    /// Flown so far.
    public Fixed distance;
    public Fixed pushMomentum, pushTime;

    /// Layers on which it ends.
    public int destructionMask;

    /// Half extents of its box.
    public FixedVec3 size;

    /// It looks for victims every so many ticks.
    public int projectileOverlapFreq;
    public PhysicQueryIndex attackQueryIndex;
    public PhysicQueryIndex explosionQueryIndex;
}

public partial struct ShardProjectile : IComponent
{
    public FrameBool isSpecial;
}

public partial struct FrogBossProjectile : IComponent;

public partial struct TrollBossAxeProjectile : IComponent;
