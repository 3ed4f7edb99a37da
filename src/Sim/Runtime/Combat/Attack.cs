using System.Runtime.InteropServices;

namespace Cairnfall.Sim;

/// <summary>
/// One hit on one or many targets. All damage is dealt this way:
/// `new Attack(hero, 40, DamageType.Character | DamageType.Melee).AddSingleTarget(skeleton).AddStun(2).Perform(frame)`. An attack is
/// invalid after Perform.
/// </summary>
public readonly partial struct Attack
{
    private readonly AttackOrder order;
    private readonly int number;

    /// <summary>The aggressor may be EntityHandle.None.</summary>
    public Attack(EntityHandle aggressor, Fixed damage, DamageType damageType)
    {
        order = AttackOrder.Take();
        number = order.Number;
        order.Aggressor = aggressor;
        order.Damage = damage;
        order.DamageType = damageType;
    }

    public EntityHandle Aggressor => Order.Aggressor;
    public Fixed Damage => Order.Damage;
    public DamageType DamageType => Order.DamageType;

    /// <summary>The origin of the attack, for front shields and backstab bonuses; null when it has none.</summary>
    public FixedVec3? DamageSourcePos => Order.DamageSourcePos;
    public bool IsExplosion => Order.IsExplosion;

    /// <summary>The attack gives back a share of the victim's own blow. The aggressor's modifiers do not increase its damage.</summary>
    public bool IsReturned => Order.IsReturned;
    public ReadOnlySpan<EntityHandle> Victims => CollectionsMarshal.AsSpan(Order.Victims);
    public ReadOnlySpan<ModifierTemplate> Modifiers => CollectionsMarshal.AsSpan(Order.Modifiers);

    private AttackOrder Order =>
        order.Number == number ? order : throw new InvalidOperationException("This attack was performed already.");

    /// <summary>A victim that is added twice is hit once.</summary>
    public Attack AddSingleTarget(EntityHandle victim)
    {
        if (victim.IsValid && !Order.Victims.Contains(victim))
            Order.Victims.Add(victim);
        return this;
    }

    public Attack AddMultipleTargets(ReadOnlySpan<EntityHandle> victims)
    {
        foreach (var victim in victims)
            AddSingleTarget(victim);
        return this;
    }

    /// <summary>Hits on static colliders are skipped.</summary>
    public Attack AddMultipleTargets(PhysicsHitCollection hits)
    {
        foreach (ref readonly var hit in hits)
            AddSingleTarget(hit.Entity);
        return this;
    }

    public Attack AddPushDirection(FixedVec3 direction, Fixed momentum, Fixed time) =>
        AddPushDirection(new PushEffectData(direction, momentum, time));

    /// <summary>A push direction overrides a push source.</summary>
    public Attack AddPushDirection(PushEffectData? push)
    {
        Order.PushEffectData = push;
        return this;
    }

    public Attack AddPushSource(FixedVec3 center, Fixed momentum, Fixed time) => AddPushSource(new PushSource(center, momentum, time));

    public Attack AddPushSource(PushSource? push)
    {
        Order.PushSource = push;
        return this;
    }

    public Attack AddAttackSourcePosition(FixedVec3 position)
    {
        Order.DamageSourcePos = position;
        return this;
    }

    public Attack AddModifier(in ModifierTemplate modifier)
    {
        if (modifier.Type != ModifierType.None)
            Order.Modifiers.Add(modifier);
        return this;
    }

    public Attack AddStun(Fixed duration) => AddModifier(new(ModifierType.Stun, duration));

    public Attack AddRoot(Fixed duration) => AddModifier(new(ModifierType.Root, duration));

    public Attack MarkAsExplosion() => SetExplosionMarker(true);

    public Attack SetExplosionMarker(bool isExplosion)
    {
        Order.IsExplosion = isExplosion;
        return this;
    }

    public Attack MarkAsReturned()
    {
        Order.IsReturned = true;
        return this;
    }

    /// <summary>Null when this victim is not pushed.</summary>
    public PushEffectData? GetPushData(Frame frame, EntityHandle victim) =>
        Order.PushEffectData ?? (Order.PushSource is { } source ? CalculatePushDataFromSource(frame, victim, source) : null);

    public static PushEffectData? CalculatePushDataFromSource(Frame frame, EntityHandle entity, PushSource source) =>
        CalculateDirection(frame, source.center, entity) is { } away ? new PushEffectData(away, source.momentum, source.time) : null;

    /// <summary>Not normalised. Null for an entity without a position.</summary>
    public static FixedVec3? CalculateDirection(Frame frame, FixedVec3 center, EntityHandle hitEntity) =>
        frame.TryGet<SimTransform>(hitEntity, out var transform) ? transform.Value.Position - center : null;

    /// <summary>True when the attack was applied to any victim's health, even with 0 damage.</summary>
    public bool Perform(Frame frame)
    {
        var isHit = AttackHelper.HandleAttack(frame, this);
        Order.GiveBack();
        return isHit;
    }
}
