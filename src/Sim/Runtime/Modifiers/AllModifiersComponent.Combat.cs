/*
 * Turns a character's active modifiers into the numbers that combat and movement use, mainly by
 * handing this component to a formula in Formulas. The component must belong to the right side of
 * a hit: damage reduction reads the victim's modifiers, the attack bonus those of the aggressor,
 * which is the owner. Both pack the facts of the hit into a Blow, which the formula's conditions
 * test. An active modifier from Formulas.Standstill or Formulas.FullProtection settles the answer
 * before its formula is asked.
 */
namespace Cairnfall.Sim;

// What the active modifiers add up to. The formulas themselves stand in Formulas.cs.
public partial struct AllModifiersComponent
{
    /// <summary>
    /// Admits and Activate multiply a new modifier's duration by this: 4 seconds at 0.5 last 2, and
    /// at 0 a timed modifier is not admitted.
    /// </summary>
    public readonly Fixed GetCombinedModifierDurationMultiplierValue(Frame frame, ModifierType modifierType) =>
        Formulas.Duration.Of(frame, this, modifierType);

    public readonly Fixed GetCombinedHealingModifierValue(Frame frame, EntityHandle entity) => Formulas.Healing.Of(frame, this);

    public readonly Fixed GetCombinedMovementModifierValue(Frame frame) =>
        IsAnyActive(frame, Formulas.Standstill) ? 0 : Formulas.Movement.Of(frame, this);

    /// <summary>The victim's damage reduction. Call it once per hit: the living shield damages the hero's allies here.</summary>
    public readonly Fixed GetCombinedDamageReductionValue(Frame frame, EntityHandle victim, Attack attack)
    {
        // Must come before the shield: a fully protected victim takes the whole reduction of 1,
        // and its allies are not damaged through the living shield.
        if (IsAnyActive(frame, Formulas.FullProtection))
            return 1;
        var shield = IsModifierActive(frame, ModifierType.LivingShieldPerk)
            ? LivingShieldPerkSystem.GetDamageReductionFromLivingShield(frame, victim, attack)
            : 0;
        var blow = new Blow(frame, this, attack.Aggressor, victim, attack.DamageType, attack.DamageSourcePos)
        {
            IsExplosion = attack.IsExplosion,
        };
        return Formulas.DamageReduction.Of(frame, this, blow, shield);
    }

    /// <summary>The aggressor's damage bonus. A critical hit adds to it.</summary>
    public readonly Fixed GetCombinedAttackDamageMultiplierValue(
        Frame frame, EntityHandle victim, DamageType damageType, FixedVec3? damageSource, bool isCritical)
    {
        // The aggressor is this component's owner, which AllModifiersSystem sets when the
        // component is added.
        var blow = new Blow(frame, this, owner, victim, damageType, damageSource) { IsCritical = isCritical };
        return Formulas.AttackDamage.Of(frame, this, blow, isCritical ? 1 : 0);
    }

    public readonly Fixed GetCombinedElementalDamageMultiplier(Frame frame, DamageType damageType) =>
        Formulas.ElementalDamage.Of(frame, this, damageType);

    public readonly Fixed GetCombinedElementalDamageReductionMultiplier(Frame frame, EntityHandle victim, DamageType damageType) =>
        IsAnyActive(frame, Formulas.FullProtection) ? 1 : Formulas.ElementalDamageReduction.Of(frame, this, damageType);

    public readonly Fixed GetCombinedCritChanceValue(Frame frame, DamageType damageType) => Formulas.CritChance.Of(frame, this, damageType);

    public readonly Fixed GetCombinedAttackSpeedIncreasedValue(Frame frame) => Formulas.AttackSpeed.Of(frame, this);

    public readonly Fixed GetCombinedEvasionValue(Frame frame, EntityHandle aggressor, DamageType damageType) =>
        Formulas.Evasion.Of(frame, this, damageType);

    public readonly Fixed GetCombinedLifeStealValue(Frame frame) => Formulas.LifeSteal.Of(frame, this);

    /// <summary>In seconds; 0 when special attacks do not stun.</summary>
    public readonly Fixed GetSpecialAttackStunDurationValue(Frame frame) =>
        IsModifierActive(frame, ModifierType.AttackStunDuration, out var modifier)
            ? GetModifierValue(frame, modifier, ParameterType.Duration)
            : 0;

    /// <summary>The share of an element that the aggressor's modifiers add. For lightning it is 0 or 1, drawn anew by each call.</summary>
    public bool TryGetCombinedElementalDamagePercent(Frame frame, ModifierType elementalDamageModifierType, out Fixed value)
    {
        // Set first so that the early return, for a type that is not elemental damage or not
        // active, leaves 0.
        value = 0;
        if (!ModifierHelper.IsElementalDamage(elementalDamageModifierType)
            || !IsModifierActive(frame, elementalDamageModifierType, out var modifier))
            return false;
        // Parameters are in percent: a lightning Chance of 25 gives 1 when the draw is at most
        // 0.25, while a DamagePercent of 30 gives 0.3 for another element.
        value = elementalDamageModifierType == ModifierType.ElectricElementalDamage
            ? GetModifierValue(frame, modifier, ParameterType.Chance) / 100 >= rng.Next() ? 1 : 0
            : GetModifierValue(frame, modifier, ParameterType.DamagePercent) / 100;
        // A lost lightning draw or a share of 0 reports false, just like a missing modifier.
        return value != 0;
    }

    /// <summary>
    /// Any other type gives None, which the template overload of ActivateModifier logs as an error
    /// and does not apply.
    /// </summary>
    public static ModifierType GetElementalByElementalDamageType(ModifierType elementalDamageType) => elementalDamageType switch
    {
        ModifierType.FireElementalDamage => ModifierType.FireElemental,
        ModifierType.ElectricElementalDamage => ModifierType.ElectricElemental,
        ModifierType.IceElementalDamage => ModifierType.IceElemental,
        ModifierType.CorruptionElementalDamage => ModifierType.CorruptionElemental,
        _ => ModifierType.None,
    };

    /// <summary>The modifier's Angle is the width of the front. Damage without a source position is never from the front.</summary>
    public readonly bool IsDamageFromFront(Frame frame, EntityHandle entity, FixedVec3? damageSource, in ModifierData modifier)
    {
        if (damageSource is not { } source || !frame.TryGet<SimTransform>(entity, out var transform))
            return false;
        var facing = transform.Value.Rotation.Forward.XZ.OnGround;
        // Half of the width lies on each side of the facing: with an Angle of 120, a source at 59
        // is in front and one at 60 is not.
        return FixedVec3.Angle(source - transform.Value.Position, facing) < GetModifierValue(frame, modifier, ParameterType.Angle) / 2;
    }

    /// <summary>
    /// A victim without a LivingObject does not count as having full health.
    /// </summary>
    public static bool CheckIfVictimHasFullHp(Frame frame, EntityHandle victim) =>
        frame.TryGet<LivingObject>(victim, out var living) && living.Value.HasMaxHealth;

    private readonly bool IsAnyActive(Frame frame, ModifierType[] types)
    {
        // Resolved once for the whole list. Ended modifiers keep their entries, so a type counts
        // only while its entry is active.
        var stored = frame.JexResolveDictionary(modifiersData);
        foreach (var type in types)
        {
            if (IsModifierActive(stored, type, out _))
                return true;
        }
        return false;
    }
}
