using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Bench;

/// <summary>The equipment of a player who has just reached a tier, for the robot to wear.</summary>
public static class Wardrobe
{
    /// <summary>The items that are drawn for each hero, type and rarity. A match takes one of them.</summary>
    private const int Choice = 24;

    /// <summary>
    /// The rarities that a player wears from this many trophies on: the medians of five players, FORTNIGHT_SEED 1 to 5. The benchmark
    /// prints those of one player as `fortnight-wears`.
    /// </summary>
    private static readonly (int Trophies, Rarity Weapon, Rarity Armor)[] worn =
    [
        (0, Rarity.Common, Rarity.None), (60, Rarity.Uncommon, Rarity.None), (108, Rarity.Uncommon, Rarity.Common),
        (171, Rarity.Uncommon, Rarity.Uncommon), (291, Rarity.Rare, Rarity.Rare), (954, Rarity.Rare, Rarity.Epic),
    ];

    private static readonly AllEquipmentConfigsCollection equipment = new();
    private static readonly AllItemEffectsConfigCollection effects = new();
    private static readonly Lazy<ILookup<(HeroId, EquipmentType, Rarity), ItemSaveData>> items = new(DrawItems);

    public static HeroItemEffect[] Of(TrophiesTierConfig tier, HeroId hero, int seed)
    {
        var (_, weapon, armor) = worn.Last(step => step.Trophies <= tier.minTrophies);
        return
        [
            .. EffectsOf(items.Value[(hero, EquipmentType.Weapon, weapon)].ElementAtOrDefault(seed % Choice)),
            .. EffectsOf(items.Value[(hero, EquipmentType.Armor, armor)].ElementAtOrDefault(seed / Choice % Choice)),
        ];
    }

    /// <summary>The base stat first. No effects for an empty slot.</summary>
    private static IEnumerable<HeroItemEffect> EffectsOf(ItemSaveData item) => item.ItemEffects is null ? [] :
    [
        new(equipment.GetEquipmentConfig(item.EquipmentType)!.baseStatId, item.BaseStat),
        .. item.ItemEffects.Select(effect => new HeroItemEffect(
            effect.ItemEffectId, Fixed.FromStage(effect.Stat), ParametersOf(effects.GetItemEffectConfig(effect.ItemEffectId)!))),
    ];

    private static HeroItemEffectParameter[] ParametersOf(ItemEffectConfig effect) =>
        [.. effect.parameters.Select(parameter => new HeroItemEffectParameter(parameter.Key, Fixed.FromStage(parameter.Value)))];

    /// <summary>The game's own factory draws with the chance of a running show, which belongs to its thread.</summary>
    private static ILookup<(HeroId, EquipmentType, Rarity), ItemSaveData> DrawItems()
    {
        List<ItemSaveData> drawn = [];
        var thread = new Thread(() =>
        {
            using var show = new Show();
            Show.Chance.Restart(1);
            var factory = new ItemsFactory(equipment, effects);
            drawn.AddRange(
                from hero in Enum.GetValues<HeroId>().Except([HeroId.None])
                from type in Enum.GetValues<EquipmentType>().Except([EquipmentType.None])
                from rarity in worn.SelectMany(step => (Rarity[])[step.Weapon, step.Armor]).Distinct().Except([Rarity.None])
                from _ in Enumerable.Range(0, Choice)
                select factory.CreateNewItem(rarity, type, hero));
        });
        thread.Start();
        thread.Join();
        return drawn.ToLookup(item => (item.HeroId, item.EquipmentType, item.Rarity));
    }
}
