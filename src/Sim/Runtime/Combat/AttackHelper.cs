namespace Cairnfall.Sim;

/// <summary>
/// Resolves an attack on each of its victims, step by step. Signal listeners may perform attacks of their own; such a nested attack
/// finishes before this one continues.
/// </summary>
public static partial class AttackHelper
{
    public static bool HandleAttack(Frame frame, Attack attack)
    {
        var isHit = false;
        foreach (var victim in attack.Victims)
            isHit |= HandleVictim(frame, victim, attack);
        return isHit;
    }

    private static bool HandleVictim(Frame frame, EntityHandle victim, Attack attack)
    {
        if (victim == attack.Aggressor || IsDead(frame, victim)
            || TryDodge(frame, attack.Aggressor, victim, attack.DamageType) || IsImmune(frame, victim))
            return false;
        Push(frame, victim, attack.GetPushData(frame, victim));
        ApplyModifiersBeforeAttack(frame, victim, attack.Modifiers);
        var isHit = AttackEntity(frame, victim, attack);
        if (!IsDead(frame, victim))
            ApplyModifiersAfterAttack(frame, victim, attack.Modifiers);
        return isHit;
    }

    /// <summary>Draws a random number for every victim that could dodge, whatever its chance.</summary>
    public static bool TryDodge(Frame frame, EntityHandle aggressor, EntityHandle target, DamageType damageType)
    {
        if (damageType == DamageType.Inevitable || !frame.TryGet<AllModifiersComponent>(target, out var modifiers))
            return false;
        var draw = frame.Rng.Next();
        if (draw >= modifiers.Value.GetCombinedEvasionValue(frame, aggressor, damageType))
            return false;
        frame.Events.Dodge(target);
        return true;
    }

    /// <summary>
    /// A hero that is choosing a perk is immune too: another hero who enters the start module's altar may open the offer in the midst of a
    /// fight.
    /// </summary>
    public static bool IsImmune(Frame frame, EntityHandle victim) =>
        (frame.TryGet<AllModifiersComponent>(victim, out var modifiers) && modifiers.Value.IsModifierActive(frame, ModifierType.Immune))
        || (frame.TryGet<HeroPerksComponent>(victim, out var perks) && perks.Value.IsChoosing);

    public static void Push(Frame frame, EntityHandle victim, PushEffectData? push)
    {
        if (push is { IsValid: true } && frame.TryGet<PushableObject>(victim, out var pushable))
            pushable.Value.TryPush(frame, push);
    }

    public static void ApplyModifiersBeforeAttack(Frame frame, EntityHandle victim, ReadOnlySpan<ModifierTemplate> modifiers) =>
        ApplyModifiers(frame, victim, modifiers, afterAttack: false);

    public static void ApplyModifiersAfterAttack(Frame frame, EntityHandle victim, ReadOnlySpan<ModifierTemplate> modifiers) =>
        ApplyModifiers(frame, victim, modifiers, afterAttack: true);

    /// <summary>
    /// True when the hit was applied to health, even with 0 damage. The damage is always calculated, so armor also wears off by a hit
    /// that is then ignored.
    /// </summary>
    public static bool AttackEntity(Frame frame, EntityHandle victim, Attack attack)
    {
        var damage = CalculateDamage(frame, victim, attack);
        if (attack.Damage <= 0 || frame.Global.gameOver && !attack.DamageType.Has(DamageType.Inevitable))
            return false;
        if (frame.TryGet<LivingObject>(victim, out var living) && living.Value.IsAlive)
        {
            HurtLivingObject(frame, victim, ref living.Value, attack, damage);
            return true;
        }
        if (frame.TryGet<EnviroMechanic>(victim, out var mechanic))
        {
            var details = new DamageDetails { damageType = attack.DamageType, isCritical = damage.IsCritical };
            frame.Signals.EnviroMechanicReceivedDamage(victim, ref mechanic.Value, damage.CalculatedDamage, details);
        }
        if (damage.IsCritical)
            SimLog.Log($"Critical!! {damage.CalculatedDamage}");
        return false;
    }

    private static void ApplyModifiers(Frame frame, EntityHandle victim, ReadOnlySpan<ModifierTemplate> modifiers, bool afterAttack)
    {
        foreach (ref readonly var modifier in modifiers)
        {
            if (modifier.ApplyAfterAttack == afterAttack && frame.TryGet<AllModifiersComponent>(victim, out var store))
                store.Value.ActivateModifier(frame, modifier);
        }
    }

    private static bool IsDead(Frame frame, EntityHandle victim) =>
        frame.TryGet<LivingObject>(victim, out var living) && living.Value.IsDead;
}
