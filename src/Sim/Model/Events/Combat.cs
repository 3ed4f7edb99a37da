namespace Cairnfall.Sim;

// The phrase above an event says whom it names.

/// The victim. What it lost is already taken off.
[EventId(56)]
public sealed class EventObjectDealDamage : EventDispatchable
{
    public EntityHandle aggressor;
    public Fixed damageAmount;
    public DamageDetails details;
}

/// The victim.
[EventId(55)]
public sealed class EventObjectHit : EventDispatchable
{
    public EntityHandle invoker;
}

/// The victim.
[EventId(57, Synced = true)]
public sealed class EventLivingObjectDied : EventDispatchable
{
    public EntityHandle killer;
    public DamageType damageType;
    public LivingObjectType objectType;
}

/// Who was not hit.
[EventId(6)]
public sealed class EventDodge : EventDispatchable;

/// Who was healed by its own hit.
[EventId(7)]
public sealed class EventLifeSteal : EventDispatchable
{
    /// The share that it steals, 0 to 1, not what it got.
    public Fixed lifeStolen;
    public FixedVec3 enemyPosition;
}

/// Who was healed, hero or not.
[EventId(53)]
public sealed class EventHeroHeal : EventDispatchable
{
    public Fixed currentHealth;
    public Fixed maxHealth;

    /// As asked for; the rest may have been too much.
    public Fixed healAmount;
}

[EventId(54)]
public sealed class EventMaxHealthChanged : EventDispatchable
{
    public Fixed currentHealth;
    public Fixed maxHealth;
}

[EventId(11)]
public sealed class EventArmorAdded : EventDispatchable
{
    public Fixed addedAmount;
    public Fixed currentAmount;
    public Fixed maxAmount;
}

[EventId(12)]
public sealed class EventArmorRemoved : EventDispatchable
{
    public Fixed removedAmount;

    /// What is left.
    public Fixed currentAmount;
    public Fixed maxAmount;
}

/// Whatever comes to its end by the rules. Its view may take leave in its own way.
[EventId(36)]
public sealed class EventControlledDestruction : EventDispatchable;

/// Lightning that has chosen its next victim.
[EventId(1)]
public sealed class EventMoveElectricArc : EventDispatchable;
