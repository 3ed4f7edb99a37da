/*
 * Ties each item effect to an icon, a trim and a unit, and derives an item's picture and name from
 * the first effect in its list. The constructor hands the static table to the base class, which
 * indexes it by IdOf on the first lookup. GetItemIcon and GetItemName both go through
 * GetFirstEffect, which in turn uses GetItemEffectViewConfig, where a missing row is logged. The
 * order of an item's effects therefore matters: putting another effect first changes both its look
 * and its name.
 */
using Cairnfall.App.Presentation;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.ViewConfigs.ItemEffectSigns;
using static Cairnfall.Sim.ItemEffectId;

namespace Cairnfall.App.ViewConfigs;

/// <summary>The signs and colours of all item effects, and the names and pictures of items, which follow from their first effect.</summary>
public sealed class AllItemEffectsViewCollection : AllViewConfigsCollection<ItemEffectId, ItemEffectViewConfig>
{
    /// <summary>
    /// These must stand above the table: static fields are initialised in textual order, so its
    /// rows would otherwise take trims that are not set yet. A trim colours more than the sign.
    /// ItemStills keeps pictures by hero, equipment type and trim, so two Hunter weapons whose
    /// first effects are IncreaseDamage and IncreaseCriticalDamage, both with `might`, share one
    /// picture.
    /// </summary>
    private static readonly Trim
        might = new(0xFF6A62, 0xC42F48, Charm.Barb), fire = new(0xFF9A3C, 0xE8541E, Charm.Flame),
        ice = new(0x8FE8FF, 0x3F9EE8, Charm.Frost), storm = new(0xFFE14D, 0xE8A020, Charm.Bolt),
        blight = new(0xC79CFF, 0x7B46D6, Charm.Drop), life = new(0x8CEC5E, 0x35A846, Charm.Clover),
        guard = new(0xB4CCF4, 0x5F7CC0, Charm.Shield), wind = new(0x6CF0D4, 0x20A8A0, Charm.Whirl);

    /// <summary>Static, because each combined icon takes a cell of the atlas for as long as the program runs.</summary>
    private static readonly ItemEffectViewConfig[] rows =
    [
        new(Damage, Icons.Sword, might, ""),
        new(IncreaseDamage, Icons.Sword.With(Icons.Plus), might),
        new(IncreaseAttackSpeed, Haste, wind),
        new(IncreaseSpecialDamage, Burst, fire),
        new(IncreaseSpellDamage, Icons.Spark, blight),
        new(BackStabDamage, Icons.Sword.With(Icons.Turn), might),
        new(IncreaseDamageAgainstFullHpEnemies, Icons.Sword.With(Icons.Heart), life),
        new(IncreaseBasicAttackDamageWhenLowHp, BrokenHeart, might),
        new(IncreaseCriticalChance, Icons.Target, storm),
        new(IncreaseCriticalDamage, Icons.Target.With(Icons.Plus), might),
        new(IncreaseDamageAgainstChampions, Icons.Crown, storm),
        new(ChanceToInstaKillEnemiesWithLowHp, Icons.Skull, guard),
        new(IncreaseDamageAgainstMelee, Icons.Sword, guard),
        new(IncreaseDamageAgainstRange, Icons.Bow, guard),
        new(FireElementalDamage, Icons.Flame, fire),
        new(IceElementalSlow, Icons.Snow, ice),
        new(ElectricElementalChance, Icons.Bolt, storm),
        new(CorruptionElementalPercent, Icons.Drop, blight),
        new(IncreaseFireEffectDuration, Icons.Flame.With(Hourglass), fire),
        new(IncreaseCorruptionDuration, Icons.Drop.With(Hourglass), blight),
        new(IncreaseArrowCount, SkillIcons.ArrowRain, life, ""),
        new(IncreaseJumpSpellRange, SkillIcons.BoulderLeap, wind),
        new(IncreaseEnergyRefill, SkillIcons.PrismRod, ice),
        new(IncreaseSpawnCount, Icons.Skull.With(Icons.Plus), wind, ""),

        new(Health, Icons.Heart, life, ""),
        new(IncreaseHealth, Icons.Heart.With(Icons.Plus), life),
        new(IncreaseHealing, Icons.Flask, life),
        new(ChanceForHealthOrbWhenHit, Icons.Heart.With(Icons.Spark), might),
        new(ChanceToDefyDeath, Icons.Heart.With(Icons.Turn), storm),
        new(IncreaseDodgeChance, Feather, wind),
        new(ChanceToDodgeMelee, Feather.With(Icons.Sword), wind),
        new(ChanceToDodgeRange, Feather.With(Icons.Arrow), wind),
        new(DamageResistance, Icons.Shield, guard),
        new(TrapResistance, Against(Teeth), fire),
        new(RangeAttackResistance, Against(Icons.Arrow), guard),
        new(MeleeResistance, Against(Icons.Sword), guard),
        new(BossAttackResistance, Against(Icons.Skull), might),
        new(FireResistance, Against(Icons.Flame), fire),
        new(IceResistance, Against(Icons.Snow), ice),
        new(ElectricityResistance, Against(Icons.Bolt), storm),
        new(CorruptionResistance, Against(Icons.Drop), blight),
        new(LessDamageFromExplosion, Against(Burst), fire),
        new(IncreaseResistsWhenLowHp, Against(Icons.Heart), might),
        new(DecreaseStunDuration, Icons.Star.With(Hourglass), storm),
        new(DecreaseElementalDebuffsDuration, Icons.Drop.With(Icons.Spark), ice),

        new(MovementSpeed, Icons.Foot, wind),
        new(DashCooldownReduction, Icons.Foot.With(Hourglass), wind),
        new(CooldownReduction, Hourglass, blight),
        new(KillsDecreaseSpellCooldown, Icons.Skull.With(Hourglass), blight),
    ];

    /// <summary>
    /// Instances share the rows, but each builds its own lookup dictionary. In the table an empty
    /// last argument drops the default percent sign: a value of 3 reads "+3" for IncreaseArrowCount
    /// and "+3%" for IncreaseDamage. An effect added to the simulation needs a row here, or its
    /// lookups give null.
    /// </summary>
    public AllItemEffectsViewCollection() => AllViewConfigs = rows;

    /// <summary>For the `color` tag of a description. Effects that only some heroes can draw stand out.</summary>
    public static string GetDescriptionColor(bool isHeroSpecific) => isHeroSpecific ? "#FF8D00FF" : "#E3E0F5FF";

    /// <summary>For the `color` tag of a value. Effects that only some heroes can draw stand out.</summary>
    public static string GetValueColor(bool isHeroSpecific) => isHeroSpecific ? "#FFDC83FF" : "#FFFFFFFF";

    /// <summary>
    /// Use this rather than GetConfigById where a missing row should leave a trace in the log.
    /// </summary>
    public ItemEffectViewConfig? GetItemEffectViewConfig(ItemEffectId itemEffectId)
    {
        var found = GetConfigById(itemEffectId);
        if (found is null)
            AppLog.Log($"Can't find + {itemEffectId} item effect view config!");
        // Null is passed on, not replaced by a default: GetItemIcon then gives no icon, and
        // GetItemName falls back to the bare equipment type, such as "Weapon".
        return found;
    }

    /// <summary>Null for an item without effects.</summary>
    public ItemEffectViewConfig? GetFirstEffect(ItemSaveData item)
        => item.ItemEffects is [var first, ..] ? GetItemEffectViewConfig(first.ItemEffectId) : null;

    /// <summary>
    /// Null both for an item without effects and for one whose first effect has no row, so callers
    /// must cope with a missing picture. Later effects are not tried. The hero and the equipment
    /// type choose the model, and the effect gives only the trim.
    /// </summary>
    public Icon? GetItemIcon(ItemSaveData item) => GetFirstEffect(item)?.ItemIcon(item.HeroId, item.EquipmentType);

    /// <summary>Such as "Weapon of Might".</summary>
    public string GetItemName(ItemSaveData item)
        => GetFirstEffect(item) is { } first ? $"{item.EquipmentType} of {first.FirstEffectItemName}" : $"{item.EquipmentType}";

    /// <summary>
    /// The key under which the base class files a row; if two rows had the same effect, the later
    /// would replace the earlier.
    /// </summary>
    protected override ItemEffectId IdOf(ItemEffectViewConfig config) => config.ItemEffectId;
}
