using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>The weight of a rarity: `BaseValue`, and `AdditiveTrophyValue` more for each tier level.</summary>
public sealed record DropInfo(Rarity Rarity, float BaseValue, float AdditiveTrophyValue)
{
    public float WeightAt(int tierLevel) => BaseValue + tierLevel * AdditiveTrophyValue;
}

/// <summary>The odds of the items that are found in matches.</summary>
public sealed class EquipmentRarityDropConfig : AbstractConfig
{
    /// <summary>The chance, in percent, that an item is for the hero that is being played.</summary>
    public float currentHeroItemChance = 60;

    public List<DropInfo> equipmentRarityDropChanceInfo =
    [
        new(Rarity.Common, 700, 0),
        new(Rarity.Uncommon, 200, 30),
        new(Rarity.Rare, 60, 20),
        new(Rarity.Epic, 20, 10),
        new(Rarity.Mythic, 5, 4),
        new(Rarity.Legendary, 0, 2),
    ];

    public float CurrentHeroChance => currentHeroItemChance;

    public void AddRaritiesToRandomizer(ICollection<(Rarity Rarity, float Weight)> randomizer, int tierLevel)
    {
        foreach (var row in equipmentRarityDropChanceInfo.Where(row => row.Rarity != Rarity.None))
            randomizer.Add((row.Rarity, row.WeightAt(tierLevel)));
    }

    /// <summary>None if there is no row to draw from.</summary>
    public Rarity DrawRarity(Chance chance, int tierLevel)
    {
        var rows = new List<(Rarity Rarity, float Weight)>();
        AddRaritiesToRandomizer(rows, tierLevel);
        var roll = chance.Float(0, rows.Sum(row => row.Weight));
        return rows.FirstOrDefault(row => (roll -= row.Weight) <= 0, rows.LastOrDefault()).Rarity;
    }
}
