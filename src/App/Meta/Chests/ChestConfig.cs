using Cairnfall.App.Save;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// <summary>The recipe of a chest: one file of content/app/chests. Each row gives at most one reward.</summary>
public sealed class ChestConfig : ConfigAsset
{
    /// <summary>The chest's picture. Rewards whose picture is a heap or a stack are shown without a chest.</summary>
    public ChestType chestType;

    /// <summary>Fixes what the chest holds; with 0, each opening draws anew.</summary>
    public int seed;

    public List<CurrencyRewardConfig> currencyRewards = [];
    public List<HeroCardRewardConfig> heroCardRewards = [];
    public List<ItemCardRewardConfig> itemCardRewards = [];

    public ChestType Type => chestType;

    public override void Check(ContentCheck check)
    {
        foreach (var (index, row) in currencyRewards.Index())
            row.Check(check, $"{nameof(currencyRewards)}.{index}");
        foreach (var (index, row) in heroCardRewards.Index())
            row.Check(check, $"{nameof(heroCardRewards)}.{index}");
        if (itemCardRewards.Exists(row => row.itemRarity == Rarity.None || row.itemTargetTypes.Count == 0))
            check.Refuse(nameof(itemCardRewards), "an item needs a rarity and at least one type");
    }

    /// <summary>Both ends rise by the multiplier times the tier level, rounded down.</summary>
    internal static IntMinMax Raise(Sim.IntMinMax range, float multiplier, int tierLevel)
    {
        var bonus = (int)MathF.Floor(multiplier * tierLevel);
        return new IntMinMax(range.min + bonus, range.max + bonus);
    }
}

public sealed class CurrencyRewardConfig
{
    public CurrencyType currencyType;

    /// <summary>Both ends are inclusive.</summary>
    public Sim.IntMinMax currencyAmountRange = new();
    public float currencyTrophyMultiplier;

    public IntMinMax GetCurrencyAmountRange(int tierLevel) => ChestConfig.Raise(currencyAmountRange, currencyTrophyMultiplier, tierLevel);

    public void Check(ContentCheck check, string field)
    {
        if (currencyAmountRange.max < currencyAmountRange.min)
            check.Refuse(field, "the maximum is below the minimum");
        if (currencyType is CurrencyType.None or CurrencyType.HeroCards)
            check.Refuse(field, $"there is no balance of {currencyType}");
    }
}

public sealed class HeroCardRewardConfig
{
    /// <summary>True: cards of specificHero. False: cards of a random hero of targetRarity.</summary>
    public bool isSpecificHeroAsReward;
    public HeroId specificHero;

    /// <summary>No rule reads it.</summary>
    public float newCardChance;

    /// <summary>Both ends are inclusive.</summary>
    public Sim.IntMinMax cardsAmountRange = new();
    public float cardsAmountTrophyMultiplier;
    public HeroRarity targetRarity;

    public IntMinMax GetCardsAmountRange(int tierLevel) => ChestConfig.Raise(cardsAmountRange, cardsAmountTrophyMultiplier, tierLevel);

    public void Check(ContentCheck check, string field)
    {
        if (cardsAmountRange.max < cardsAmountRange.min)
            check.Refuse(field, "the maximum is below the minimum");
        if (isSpecificHeroAsReward && specificHero == HeroId.None)
            check.Refuse(field, "names no specificHero");
    }
}

/// <summary>The item's hero comes from itemTargetHeroIds, else from itemTargetHeroRarities, else from all unlocked heroes.</summary>
public sealed class ItemCardRewardConfig
{
    public Rarity itemRarity;
    public List<EquipmentType> itemTargetTypes = [EquipmentType.Weapon, EquipmentType.Armor];
    public List<HeroId> itemTargetHeroIds = [];
    public List<HeroRarity> itemTargetHeroRarities = [];

    /// <summary>In percent.</summary>
    public float itemDropChance;
}
