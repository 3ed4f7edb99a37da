using static Cairnfall.Sim.Formula<Cairnfall.Sim.Blow>;
using static Cairnfall.Sim.ModifierType;

namespace Cairnfall.Sim;

/// <summary>
/// Which modifier counts for what: the numbers that designers ask about. "More" adds the modifier's parameter as a percentage,
/// "Less" takes it off. A modifier that is not active does not count.
/// </summary>
internal static class Formulas
{
    /// <summary>The share of a hit that is prevented, 0 to 1. Some modifiers prevent everything, see FullProtection.</summary>
    public static readonly Formula<Blow> DamageReduction = new(0, least: 0, most: 1)
    {
        { LessDamageAfterDashPerk, More, ParameterType.DamageReduction },
        { LessDamageFromFront, More, ParameterType.DamageReduction, hit => hit.IsFromFront(LessDamageFromFront) },
        { DamageResistance, More, ParameterType.DamageReduction, hit => hit.Is(DamageType.EnviroMechanic) },
        { ItemTrapResistance, More, ParameterType.DamageReduction, hit => hit.Is(DamageType.EnviroMechanic) },
        { ItemRangeAttackResistance, More, ParameterType.DamageReduction, hit => hit.IsByNpc && hit.Is(DamageType.Range) },
        { ItemMeleeAttackResistance, More, ParameterType.DamageReduction, hit => hit.IsByNpc && hit.Is(DamageType.Melee) },
        { ItemBossAttackResistance, More, ParameterType.DamageReduction, hit => hit.IsByBoss },
        { ItemExplosionDamageReduction, More, ParameterType.DamageReduction, hit => hit.IsExplosion },
        { ItemFireResistance, More, ParameterType.DamageReduction, hit => hit.Is(DamageType.FireElemental) },
        { ItemDamageReduction, More, ParameterType.DamageReduction },
        { ItemDamageReductionLowHp, More, ParameterType.DamageReduction },
        { DamageReductionForStackingShield, More, ParameterType.DamagePercent },
    };

    public static readonly ModifierType[] FullProtection =
        [NullShieldPerk, DamageReductionAfterRevive, DamageReductionInSafeArea, Immune, ShieldedAllyPerk];

    /// <summary>A hit is multiplied by 1 plus this value.</summary>
    public static readonly Formula<Blow> AttackDamage = new(0)
    {
        { ModifierType.AttackDamageIncrease, More, ParameterType.AttackDamageIncrease },
        { AttackDamageDecrease, Less, ParameterType.DamageReduction },
        { HeroRage, More, ParameterType.AttackDamageIncrease },
        { ItemDamageIncrease, More, ParameterType.AttackDamageIncrease },
        { SpellDamageIncrease, More, ParameterType.AttackDamageIncrease, hit => hit.Type == DamageType.Spell },
        { IncreaseDamageAgainstFullHp, More, ParameterType.DamagePercent, hit => hit.IsOnFullHp },
        { LowHpBasicAttackDamageIncrease, More, ParameterType.AttackDamageIncrease, hit => hit.IsBasicAttack },
        { IncreaseDamageAgainstChampions, More, ParameterType.AttackDamageIncrease, hit => hit.IsOnChampion },
        { IncreaseDamageAgainstBosses, More, ParameterType.AttackDamageIncrease, hit => hit.IsOnBoss },
        { IncreaseBackStabDamage, More, ParameterType.AttackDamageIncrease, hit => !hit.IsFromFront(IncreaseBackStabDamage) },
        { IncreaseWeaponSpecialDamage, More, ParameterType.AttackDamageIncrease, hit => hit.Type.IsWeaponSpecial() },
        { IncreaseDamageAgainstMelee, More, ParameterType.AttackDamageIncrease, hit => hit.IsOnNpc && hit.Is(DamageType.Melee) },
        { IncreaseDamageAgainstRange, More, ParameterType.AttackDamageIncrease, hit => hit.IsOnNpc && hit.Is(DamageType.Range) },
        { ItemCriticalDamage, More, ParameterType.DamagePercent, hit => hit.IsCritical },
    };

    /// <summary>Purely elemental damage is multiplied by 1 plus this value.</summary>
    public static readonly Formula<DamageType> ElementalDamage = new(0)
    {
        { ItemIncreaseElementalDamage, More, ParameterType.IncreasePercent },
    };

    public static readonly Formula<DamageType> ElementalDamageReduction = new(0, least: 0, most: 1)
    {
        { AllElementalResistance, More, ParameterType.DamageReduction },
        { ItemFireResistance, More, ParameterType.DamageReduction, damage => damage == DamageType.FireElemental },
        { ItemIceResistance, More, ParameterType.DamageReduction, damage => damage == DamageType.IceElemental },
        { ItemElectricityResistance, More, ParameterType.DamageReduction, damage => damage == DamageType.ElectricElemental },
        { ItemCorruptionResistance, More, ParameterType.DamageReduction, damage => damage == DamageType.CorruptionElemental },
    };

    /// <summary>Chance to dodge, 0 to 1.</summary>
    public static readonly Formula<DamageType> Evasion = new(0, least: 0, most: 1)
    {
        { EvasionPerk, More, ParameterType.Chance },
        { ItemIncreaseDodgeChance, More, ParameterType.Chance },
        { ItemDodgeMeleeChance, More, ParameterType.Chance, damage => damage.Has(DamageType.Melee) },
        { ItemDodgeRangeChance, More, ParameterType.Chance, damage => damage.Has(DamageType.Range) },
    };

    /// <summary>Added to the weapon's own chance.</summary>
    public static readonly Formula<DamageType> CritChance = new(0)
    {
        { ItemCriticalChance, More, ParameterType.Chance },
    };

    /// <summary>The share of the damage that heals the aggressor.</summary>
    public static readonly Formula<DamageType> LifeSteal = new(0, least: 0, most: 1)
    {
        { LifeStealPerk, More, ParameterType.DamagePercent },
    };

    /// <summary>The share by which every healing is increased.</summary>
    public static readonly Formula<DamageType> Healing = new(0)
    {
        { ItemIncreaseHealing, More, ParameterType.IncreasePercent },
    };

    public static readonly Formula<DamageType> AttackSpeed = new(0)
    {
        { ModifierType.AttackSpeedIncrease, More, ParameterType.AttackSpeedIncrease },
        { HeroRage, More, ParameterType.AttackSpeedIncrease },
        { ItemAttackSpeedIncrease, More, ParameterType.AttackSpeedIncrease },
        { LowHpAttackSpeedIncrease, More, ParameterType.AttackSpeedIncrease },
    };

    /// <summary>The factor on speed. A stunned, frozen, rooted or unsteered character stands still regardless, see Standstill.</summary>
    public static readonly Formula<DamageType> Movement = new(1, least: 0, most: 10)
    {
        { AimSlowDown, Less, ParameterType.SlowDown },
        { IceSlow, Less, ParameterType.SlowDown },
        { MovementSpeedAfterDashPerk, More, ParameterType.SpeedUp },
        { IncreaseEnemiesSpeed, More, ParameterType.IncreasePercent },
        { ModifierType.IceElemental, LessShare, ParameterType.SlowDown },
        { ItemMovementSpeedIncrease, More, ParameterType.IncreasePercent },
    };

    public static readonly ModifierType[] Standstill = [SteeringDisabled, Stun, IceFreeze, Root];

    /// <summary>The receiver's factor on the duration of a new modifier, by its type.</summary>
    public static readonly Formula<ModifierType> Duration = new(1, least: 0)
    {
        { ItemDecreaseStunDuration, Less, ParameterType.DurationDecrease, type => type == Stun },
        { DecreaseElementalDebuffDuration, Less, ParameterType.DurationDecrease, ModifierHelper.IsElemental },
    };

    /// <summary>The aggressor's factor on the duration of an element that it puts on an attack, by the element.</summary>
    public static readonly Formula<ModifierType> InflictedDuration = new(1, least: 0)
    {
        { ItemFireElementalDurationIncrease, More, ParameterType.IncreasePercent, type => type == ModifierType.FireElemental },
        { ItemIceElementalDurationIncrease, More, ParameterType.IncreasePercent, type => type == ModifierType.IceElemental },
        { ItemElectricElementalDurationIncrease, More, ParameterType.IncreasePercent, type => type == ModifierType.ElectricElemental },
        { ItemCorruptionElementalDurationIncrease, More, ParameterType.IncreasePercent, type => type == ModifierType.CorruptionElemental },
    };
}
