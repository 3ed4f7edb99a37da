/*
 * Lists the effects that equipment can have and holds the state for ignoring deadly hits. The
 * numbers fall into blocks: damage below 1000, mostly health and resistance from 1001, mixed
 * effects from 2001 and a few single ones from 5000. The component keeps five decisions made
 * beforehand and a step that counts through them.
 */
using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// What pieces of equipment can do. Saved with the player: numbers and names stay.
public enum ItemEffectId
{
    None = 0,

    Damage = 1,
    IncreaseAttackSpeed = 2,
    IncreaseDamage = 3,
    IncreaseSpecialDamage = 4,
    IncreaseSpellDamage = 5,
    BackStabDamage = 6,
    IncreaseElementalDamage = 7,
    IncreaseDamageAgainstFullHpEnemies = 8,
    IncreaseBasicAttackDamageWhenLowHp = 9,
    IncreaseCriticalChance = 10,
    IncreaseCriticalDamage = 11,
    IncreaseDamageAgainstChampions = 12,
    IncreaseDamageAgainstBoss = 13,
    ChanceToInstaKillEnemiesWithLowHp = 14,
    IncreaseAttackSpeedWhenLowHp = 15,
    IncreaseDamageAgainstMelee = 16,
    IncreaseDamageAgainstRange = 17,
    FireElementalDamage = 18,
    IceElementalSlow = 19,
    ElectricElementalChance = 20,
    CorruptionElementalPercent = 21,

    Health = 1001,
    IncreaseHealing = 1002,
    IncreaseDodgeChance = 1003,
    IncreaseHealth = 1004,
    IncreaseElementalResistance = 1005,
    TrapResistance = 1006,
    RangeAttackResistance = 1007,
    /// <summary>
    /// Belongs to the block from 2001 by its number, so a new effect there cannot take 2015.
    /// </summary>
    DashCooldownReduction = 2015,
    MeleeResistance = 1008,
    BossAttackResistance = 1009,
    FireResistance = 1010,
    IceResistance = 1011,
    ElectricityResistance = 1012,
    CorruptionResistance = 1013,
    LessDamageFromExplosion = 1014,
    ChanceToBlockDamage = 1015,
    IncreaseResistsWhenLowHp = 1016,
    DecreaseStunDuration = 1017,
    DecreaseElementalDebuffsDuration = 1018,
    DamageResistance = 1019,
    ChanceForHealthOrbWhenHit = 1020,
    ChanceToDodgeMelee = 1021,
    ChanceToDodgeRange = 1022,

    MovementSpeed = 2001,
    IncreaseIceEffectDuration = 2002,
    IncreaseCorruptionDuration = 2003,
    IncreaseFireEffectDuration = 2004,
    IncreaseRangeOfElectricity = 2005,
    IncreaseGoldEarned = 2006,
    KillsDecreaseSpellCooldown = 2007,
    CooldownReduction = 2008,
    ChanceToDefyDeath = 2009,
    RandomElementalDamage = 2010,
    IncreaseElectricEffectDuration = 2011,

    IncreaseArrowCount = 5000,
    IncreaseJumpSpellRange = 5100,
    IncreaseEnergyRefill = 5200,
    IncreaseSpawnCount = 5300,
}

/// Deadly hits that are ignored, decided in advance and used in turn.
public partial struct DefyDeathItemEffectComponent : IComponent
{
    /// <summary>
    /// Counts through the decisions; chances has only the indexes 0 to 4, and indexing past them
    /// throws.
    /// </summary>
    public int step;
    public DefyDeathChances chances;
}

/// <summary>
/// The flags lie inside the component itself, not in an array on the heap, so copying the component
/// copies all of them.
/// </summary>
[InlineArray(Length)]
public struct DefyDeathChances
{
    /// <summary>
    /// Feeds the attribute above, so a change also alters the memory layout of the component.
    /// </summary>
    public const int Length = 5;

    /// <summary>
    /// The runtime repeats this field Length times; an inline array may have no second instance
    /// field.
    /// </summary>
    private FrameBool first;
}
