/*
 * Builds the table from an item effect's id to the object that carries out its rule. Most entries
 * are ModifierItemEffect, which on activation puts the effect's strength on the hero as a modifier
 * parameter, plus a second parameter where Second is set. The LowHealthItemEffect entries do
 * nothing on activation and switch their modifier on or off in Update, so they depend on being
 * called each tick. The last entries have classes of their own, for effects that change health,
 * cooldowns, drops or survival. The static import lets parameter names such as Chance and
 * DamagePercent stand without their type.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>
/// The rule of each item effect. Most are a modifier and the parameter that takes the effect's strength; what a modifier counts for is
/// in Formulas. ChanceToBlockDamage and IncreaseGoldEarned have no rule, and no formula reads the modifiers of
/// IncreaseRangeOfElectricity and RandomElementalDamage.
/// </summary>
internal static class ItemEffectRules
{
    /// <summary>
    /// Each call makes a new dictionary with new rule objects; what differs from hero to hero
    /// arrives through the method arguments. The indexer form means that a repeated id silently
    /// replaces the earlier rule instead of throwing. Each modifier type appears in one entry only,
    /// which matters for the low-health rules, as they deactivate by type alone. SecondValue wins
    /// over the item's own parameter: BackStabDamage with strength 20 gives AttackDamageIncrease 20
    /// and Angle 180. With maximum health 200 and strength 10, Health adds 10 and IncreaseHealth
    /// adds 20; with both, the total depends on which is activated first.
    /// </summary>
    public static Dictionary<ItemEffectId, IItemEffectSystem> Create() => new()
    {
        [ItemEffectId.Damage] = new ModifierItemEffect(ModifierType.AdditionalDamage, Damage),
        [ItemEffectId.IncreaseAttackSpeed] = new ModifierItemEffect(ModifierType.ItemAttackSpeedIncrease, AttackSpeedIncrease),
        [ItemEffectId.IncreaseDamage] = new ModifierItemEffect(ModifierType.ItemDamageIncrease, AttackDamageIncrease),
        [ItemEffectId.IncreaseSpecialDamage] = new ModifierItemEffect(ModifierType.IncreaseWeaponSpecialDamage, AttackDamageIncrease),
        [ItemEffectId.IncreaseSpellDamage] = new ModifierItemEffect(ModifierType.SpellDamageIncrease, AttackDamageIncrease),
        [ItemEffectId.BackStabDamage] = new ModifierItemEffect(ModifierType.IncreaseBackStabDamage, AttackDamageIncrease)
            { Second = Angle, SecondValue = 180 },
        [ItemEffectId.IncreaseElementalDamage] = new ModifierItemEffect(ModifierType.ItemIncreaseElementalDamage, IncreasePercent),
        [ItemEffectId.IncreaseDamageAgainstFullHpEnemies] = new ModifierItemEffect(ModifierType.IncreaseDamageAgainstFullHp, DamagePercent),
        [ItemEffectId.IncreaseCriticalChance] = new ModifierItemEffect(ModifierType.ItemCriticalChance, Chance),
        [ItemEffectId.IncreaseCriticalDamage] = new ModifierItemEffect(ModifierType.ItemCriticalDamage, DamagePercent),
        [ItemEffectId.IncreaseDamageAgainstChampions] =
            new ModifierItemEffect(ModifierType.IncreaseDamageAgainstChampions, AttackDamageIncrease),
        [ItemEffectId.IncreaseDamageAgainstBoss] = new ModifierItemEffect(ModifierType.IncreaseDamageAgainstBosses, AttackDamageIncrease),
        [ItemEffectId.ChanceToInstaKillEnemiesWithLowHp] = new ModifierItemEffect(ModifierType.KillLowHpEnemiesChance, Chance)
            { Second = HealthPercent },
        [ItemEffectId.IncreaseDamageAgainstMelee] = new ModifierItemEffect(ModifierType.IncreaseDamageAgainstMelee, AttackDamageIncrease),
        [ItemEffectId.IncreaseDamageAgainstRange] = new ModifierItemEffect(ModifierType.IncreaseDamageAgainstRange, AttackDamageIncrease),
        [ItemEffectId.FireElementalDamage] = new ModifierItemEffect(ModifierType.FireElementalDamage, DamagePercent),
        [ItemEffectId.IceElementalSlow] = new ModifierItemEffect(ModifierType.IceElementalDamage, DamagePercent),
        [ItemEffectId.ElectricElementalChance] = new ModifierItemEffect(ModifierType.ElectricElementalDamage, Chance),
        [ItemEffectId.CorruptionElementalPercent] = new ModifierItemEffect(ModifierType.CorruptionElementalDamage, DamagePercent),

        [ItemEffectId.IncreaseHealing] = new ModifierItemEffect(ModifierType.ItemIncreaseHealing, IncreasePercent),
        [ItemEffectId.IncreaseDodgeChance] = new ModifierItemEffect(ModifierType.ItemIncreaseDodgeChance, Chance),
        [ItemEffectId.IncreaseElementalResistance] = new ModifierItemEffect(ModifierType.AllElementalResistance, DamageReduction),
        [ItemEffectId.TrapResistance] = new ModifierItemEffect(ModifierType.ItemTrapResistance, DamageReduction),
        [ItemEffectId.RangeAttackResistance] = new ModifierItemEffect(ModifierType.ItemRangeAttackResistance, DamageReduction),
        [ItemEffectId.MeleeResistance] = new ModifierItemEffect(ModifierType.ItemMeleeAttackResistance, DamageReduction),
        [ItemEffectId.BossAttackResistance] = new ModifierItemEffect(ModifierType.ItemBossAttackResistance, DamageReduction),
        [ItemEffectId.FireResistance] = new ModifierItemEffect(ModifierType.ItemFireResistance, DamageReduction),
        [ItemEffectId.IceResistance] = new ModifierItemEffect(ModifierType.ItemIceResistance, DamageReduction),
        [ItemEffectId.ElectricityResistance] = new ModifierItemEffect(ModifierType.ItemElectricityResistance, DamageReduction),
        [ItemEffectId.CorruptionResistance] = new ModifierItemEffect(ModifierType.ItemCorruptionResistance, DamageReduction),
        [ItemEffectId.LessDamageFromExplosion] = new ModifierItemEffect(ModifierType.ItemExplosionDamageReduction, DamageReduction),
        [ItemEffectId.DecreaseStunDuration] = new ModifierItemEffect(ModifierType.ItemDecreaseStunDuration, DurationDecrease),
        [ItemEffectId.DecreaseElementalDebuffsDuration] =
            new ModifierItemEffect(ModifierType.DecreaseElementalDebuffDuration, DurationDecrease),
        [ItemEffectId.DamageResistance] = new ModifierItemEffect(ModifierType.ItemDamageReduction, DamageReduction),
        [ItemEffectId.ChanceToDodgeMelee] = new ModifierItemEffect(ModifierType.ItemDodgeMeleeChance, Chance),
        [ItemEffectId.ChanceToDodgeRange] = new ModifierItemEffect(ModifierType.ItemDodgeRangeChance, Chance),

        [ItemEffectId.MovementSpeed] = new ModifierItemEffect(ModifierType.ItemMovementSpeedIncrease, IncreasePercent),
        [ItemEffectId.IncreaseIceEffectDuration] = new ModifierItemEffect(ModifierType.ItemIceElementalDurationIncrease, IncreasePercent),
        [ItemEffectId.IncreaseCorruptionDuration] =
            new ModifierItemEffect(ModifierType.ItemCorruptionElementalDurationIncrease, IncreasePercent),
        [ItemEffectId.IncreaseFireEffectDuration] = new ModifierItemEffect(ModifierType.ItemFireElementalDurationIncrease, IncreasePercent),
        [ItemEffectId.IncreaseRangeOfElectricity] = new ModifierItemEffect(ModifierType.IncreaseRangeOfElectricity, IncreasePercent),
        [ItemEffectId.RandomElementalDamage] = new ModifierItemEffect(ModifierType.RandomElementDamage, DamagePercent),
        [ItemEffectId.IncreaseElectricEffectDuration] =
            new ModifierItemEffect(ModifierType.ItemElectricElementalDurationIncrease, IncreasePercent),

        [ItemEffectId.IncreaseArrowCount] = new ModifierItemEffect(ModifierType.Hunter_Special_MoreArrows, IncreaseAdditive)
            { Second = Special_angle },
        [ItemEffectId.IncreaseJumpSpellRange] = new ModifierItemEffect(ModifierType.Warrior_JumpSpell_LargerRange, IncreasePercent),
        [ItemEffectId.IncreaseEnergyRefill] = new ModifierItemEffect(ModifierType.Wizard_Special_EnergyRegenMultiplier, IncreasePercent),
        [ItemEffectId.IncreaseSpawnCount] = new ModifierItemEffect(ModifierType.ItemIncreaseSpawnCount, IncreaseAdditive),

        [ItemEffectId.IncreaseBasicAttackDamageWhenLowHp] =
            new LowHealthItemEffect(ModifierType.LowHpBasicAttackDamageIncrease, AttackDamageIncrease),
        [ItemEffectId.IncreaseAttackSpeedWhenLowHp] = new LowHealthItemEffect(ModifierType.LowHpAttackSpeedIncrease, AttackSpeedIncrease),
        [ItemEffectId.IncreaseResistsWhenLowHp] = new LowHealthItemEffect(ModifierType.ItemDamageReductionLowHp, DamageReduction),

        [ItemEffectId.Health] = new HealthItemEffect(isPercent: false),
        [ItemEffectId.IncreaseHealth] = new HealthItemEffect(isPercent: true),
        [ItemEffectId.ChanceForHealthOrbWhenHit] = new ChanceForHealthOrbDropWhenHitItemEffectSystem(),
        [ItemEffectId.KillsDecreaseSpellCooldown] = new SpellCooldownDecreaseOnKillItemEffectSystem(),
        [ItemEffectId.CooldownReduction] = new CooldownDecreaseItemEffectSystem(),
        [ItemEffectId.DashCooldownReduction] = new DashCooldownDecreaseItemEffectSystem(),
        [ItemEffectId.ChanceToDefyDeath] = new DefyDeathChanceItemEffectSystem(),
    };
}
