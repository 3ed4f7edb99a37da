namespace Cairnfall.Sim;

// The comment above an event says which entity the event carries, unless its name does.

/// <summary>Carries the victim. The damage is already subtracted from its health.</summary>
[EventId(56)]
public sealed class EventObjectDealDamage : EventDispatchable
{
    public EntityHandle aggressor;
    public Fixed damageAmount;
    public DamageDetails details;
}

/// <summary>Carries the victim.</summary>
[EventId(55)]
public sealed class EventObjectHit : EventDispatchable
{
    public EntityHandle invoker;
}

/// <summary>Carries the victim.</summary>
[EventId(57, Synced = true)]
public sealed class EventLivingObjectDied : EventDispatchable
{
    public EntityHandle killer;
    public DamageType damageType;
    public LivingObjectType objectType;
}

/// <summary>Carries the character that dodged.</summary>
[EventId(6)]
public sealed class EventDodge : EventDispatchable;

/// <summary>Carries the attacker that was healed by its own hit.</summary>
[EventId(7)]
public sealed class EventLifeSteal : EventDispatchable
{
    /// <summary>The stolen share, 0 to 1, not the amount healed.</summary>
    public Fixed lifeStolen;
    public FixedVec3 enemyPosition;
}

/// <summary>Carries the healed character, hero or not.</summary>
[EventId(53)]
public sealed class EventHeroHeal : EventDispatchable
{
    public Fixed currentHealth;
    public Fixed maxHealth;

    /// <summary>The requested amount; it may exceed the missing health.</summary>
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
    public Fixed currentAmount;
    public Fixed maxAmount;
}

/// <summary>Carries an entity that a rule is about to destroy. Its view may play an ending before it is released.</summary>
[EventId(36)]
public sealed class EventControlledDestruction : EventDispatchable;

/// <summary>Carries the lightning arc, which has chosen its next victim.</summary>
[EventId(1)]
public sealed class EventMoveElectricArc : EventDispatchable;
