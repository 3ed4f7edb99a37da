namespace Cairnfall.Sim;

// The damage calculation. Example: 100 damage from an aggressor with +10 and +50 %, on a victim with 25 % reduction:
// (100 + 10) × (1 − 0.25) × (1 + 0.5) = 123.75. Armor absorbs what it can of that, health takes the rest.
public static partial class AttackHelper
{
    public static CalculatedDamageData CalculateDamage(Frame frame, EntityHandle victim, Attack attack)
    {
        var damage = attack.Damage;
        if (!attack.IsReturned && !attack.DamageType.IsElemental())
            damage += GetAdditionalDamageFromModifiers(frame, attack.Aggressor);
        var isCritical = CheckIfAttackShouldDoCritDamage(frame, attack.Aggressor, attack.DamageType);
        var (reduction, increase) = attack.DamageType.Has(DamageType.Inevitable)
            ? (0, 0)
            : (GetDamageReductionFromModifiers(frame, victim, attack),
                GetDamageMultiplierFromModifiers(frame, victim, attack, isCritical));

        // Clamped, so that a damage decrease beyond 100 % does not heal.
        damage = Fixed.Max((1 - reduction) * damage * (1 + increase), 0);
        var rest = damage > 0 && frame.TryGet<Armor>(victim, out var armor) && armor.Value.IsArmorActive
            ? armor.Value.AbsorbDamage(frame, damage)
            : damage;
        return new(rest, damage - rest, increase, reduction, isCritical);
    }

    /// <summary>The flat bonus of a worn weapon. It belongs to a hit, not to the burn that the hit leaves.</summary>
    public static Fixed GetAdditionalDamageFromModifiers(Frame frame, EntityHandle aggressor) =>
        frame.TryGet<AllModifiersComponent>(aggressor, out var modifiers)
        && modifiers.Value.IsModifierActive(frame, ModifierType.AdditionalDamage, out var additional)
            ? modifiers.Value.GetModifierValue(frame, additional, ParameterType.Damage)
            : 0;

    /// <summary>From 0 to 1.</summary>
    public static Fixed GetDamageReductionFromModifiers(Frame frame, EntityHandle victim, Attack attack)
    {
        if (!frame.TryGet<AllModifiersComponent>(victim, out var modifiers))
            return 0;
        return IsElementalDamage(attack.DamageType)
            ? modifiers.Value.GetCombinedElementalDamageReductionMultiplier(frame, victim, attack.DamageType)
            : modifiers.Value.GetCombinedDamageReductionValue(frame, victim, attack);
    }

    /// <summary>0 leaves the damage as it is.</summary>
    public static Fixed GetDamageMultiplierFromModifiers(Frame frame, EntityHandle victim, Attack attack, bool isCritical)
    {
        if (attack.IsReturned || !frame.TryGet<AllModifiersComponent>(attack.Aggressor, out var modifiers))
            return 0;
        return IsElementalDamage(attack.DamageType)
            ? modifiers.Value.GetCombinedElementalDamageMultiplier(frame, attack.DamageType)
            : modifiers.Value.GetCombinedAttackDamageMultiplierValue(frame, victim, attack.DamageType, attack.DamageSourcePos, isCritical);
    }

    /// <summary>Only heroes hit critically, and only with their weapon. Each of these hits draws a random number.</summary>
    public static bool CheckIfAttackShouldDoCritDamage(Frame frame, EntityHandle aggressor, DamageType damageType)
    {
        if (!damageType.Has(DamageType.Weapon) || !frame.TryGet<Hero>(aggressor, out var hero)
            || !frame.TryGet<WeaponComponent>(hero.Value.weaponRef, out var weapon))
            return false;
        var chance = GetCritChanceFromModifiers(frame, aggressor, damageType) + weapon.Value.criticalChance / 100;
        return chance >= hero.Value.heroRNG.Next();
    }

    public static Fixed GetCritChanceFromModifiers(Frame frame, EntityHandle aggressor, DamageType damageType) =>
        frame.TryGet<AllModifiersComponent>(aggressor, out var modifiers)
            ? modifiers.Value.GetCombinedCritChanceValue(frame, damageType)
            : 0;

    /// <summary>True for exactly one element with no other flag; a burning sword's hit is weapon damage.</summary>
    public static bool IsElementalDamage(DamageType damageType) => damageType
        is DamageType.FireElemental or DamageType.ElectricElemental or DamageType.IceElemental or DamageType.CorruptionElemental;
}
