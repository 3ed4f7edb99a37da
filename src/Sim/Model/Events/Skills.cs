namespace Cairnfall.Sim;

// The comment above an event says which entity the event carries, unless its name does.

/// <summary>Carries the hero.</summary>
[EventId(116)]
public sealed class EventWeaponCast : EventDispatchable
{
    public AssetId<WeaponConfig> weaponConfig;
    public FixedVec3 direction;
    public FrameBool special;

    public override EventKey? Key => new(objectRef, special ? 1 : 0);
}

/// <summary>Carries the hero.</summary>
[EventId(117)]
public sealed class EventWeaponEnergyUpdated : EventDispatchable
{
    public Fixed currentEnergy;
    public Fixed maxEnergy;
    public FrameBool isLocked;
    public FrameBool hasSpecial;

    public override EventKey? Key => null;
}

/// <summary>Carries the weapon itself.</summary>
[EventId(118)]
public sealed class EventLaserStop : EventDispatchable
{
    public FrameBool isSpecial;
    public Fixed lenght;
    public Fixed width;
}

/// <summary>Carries the hero.</summary>
[EventId(19)]
public sealed class EventDashCast : EventDispatchable
{
    /// <summary>Normalised.</summary>
    public FixedVec3 direction;
}

/// <summary>Carries the hero.</summary>
[EventId(113)]
public sealed class EventSpellCast : EventDispatchable
{
    public SpellId spellId;
    public AssetId<SpellConfig> spellConfig;
    public FixedVec3 direction;
}

/// <summary>Carries the caster.</summary>
[EventId(114)]
public sealed class EventSpellEffectCreated : EventDispatchable
{
    public EntityHandle spellRef;

    /// <summary>The tick of its creation.</summary>
    public int frameNumber;
}

[EventId(115)]
public sealed class EventSpellDamageTick : EventDispatchable
{
    public Fixed delay;
}

/// <summary>Carries the roots.</summary>
[EventId(84)]
public sealed class EventRootPerformedHit : EventDispatchable
{
    public FrameBool isHit;
    public Fixed duration;
}

/// <summary>Carries the shooter.</summary>
[EventId(105)]
public sealed class EventProjectileCreated : EventDispatchable
{
    public AssetId<ProjectileConfig> projectileConfig;
    public EntityHandle projectileEntity;

    /// <summary>The tick of its creation.</summary>
    public int frameNumber;
}

[EventId(104)]
public sealed class EventProjectileExploded : EventDispatchable
{
    public Fixed explosionRadius;
}

[EventId(106)]
public sealed class EventProjectileDestroyed : EventDispatchable
{
    public ProjectileDestructionReason reason;
}

[EventId(10)]
public sealed class EventExplosiveAoeExplode : EventDispatchable;
