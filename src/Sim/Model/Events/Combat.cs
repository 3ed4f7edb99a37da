namespace Cairnfall.Sim;

// The comment above an event says which entity the event carries, unless its name does.

/// Carries the victim. The damage is already subtracted from its health.
[EventId(56)]
public sealed class EventObjectDealDamage : EventDispatchable
{
    public EntityHandle aggressor;
    public Fixed damageAmount;
    public DamageDetails details;
}

/// Carries the victim.
[EventId(55)]
public sealed class EventObjectHit : EventDispatchable
{
    public EntityHandle invoker;
}

/// Carries the victim.
[EventId(57, Synced = true)]
public sealed class EventLivingObjectDied : EventDispatchable
{
    public EntityHandle killer;
    public DamageType damageType;
    public LivingObjectType objectType;
}

/// Carries the character that dodged.
[EventId(6)]
public sealed class EventDodge : EventDispatchable;

/// Carries the attacker that was healed by its own hit.
[EventId(7)]
public sealed class EventLifeSteal : EventDispatchable
{
    /// The stolen share, 0 to 1, not the amount healed.
    public Fixed lifeStolen;
    public FixedVec3 enemyPosition;
}

/// Carries the healed character, hero or not.
[EventId(53)]
public sealed class EventHeroHeal : EventDispatchable
{
    public Fixed currentHealth;
    public Fixed maxHealth;

    /// The requested amount; it may exceed the missing health.
    public Fixed healAmount;
}

[EventId(54)]
public sealed class EventMaxHealthChanged : EventDispatchable
{
    public Fixed currentHealth;
    public Fixed maxHealth;

    public override EventKey? Key => null;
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

    /// The armor that is left.
    public Fixed currentAmount;
    public Fixed maxAmount;
}

/// Carries an entity that a rule is about to destroy. Its view may play an ending before it is released.
[EventId(36)]
public sealed class EventControlledDestruction : EventDispatchable;

/// Carries the lightning arc, which has chosen its next victim.
[EventId(1)]
public sealed class EventMoveElectricArc : EventDispatchable;
