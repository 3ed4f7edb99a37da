using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;

namespace Cairnfall.App.Meta;

/// <summary>A hero's level and cards, and what the next level costs.</summary>
public readonly record struct HeroProgressionData(
    int CurrentLevel, int NeededTokensToNextLevel, int NeededCardsToNextLevel, int CollectedCards)
{
    public bool HasEnoughCards => CollectedCards >= NeededCardsToNextLevel;

    /// <summary>The prices are then those of the last level.</summary>
    public bool IsHighestLevel => CurrentLevel >= SaveCheck.HighestHeroLevel;
}

/// <summary>The price of one level.</summary>
public sealed class HeroProgressionConfig
{
    public int tokenCost;
    public int cardCost;
}

/// <summary>The prices of one hero rarity: a file of content/app/hero-levels.</summary>
public sealed class HeroRarityProgressionConfig : ConfigAsset
{
    public HeroRarity rarity;
    public int startingLevel = 1;

    /// <summary>Indexed by the hero's level. Entry 0 is shown for a locked hero; the last entry repeats.</summary>
    public List<HeroProgressionConfig> cardsForNextLevel = [];

    /// <summary>A null record is a locked hero: level 0, no cards.</summary>
    public HeroProgressionData GetProgressionData(HeroSaveData? heroSaveData)
        => GetProgressionData(heroSaveData?.HeroLevel ?? 0, heroSaveData?.CollectedHeroCards ?? 0);

    public HeroProgressionData GetProgressionData(int heroLevel, int cardsCount)
    {
        var price = cardsForNextLevel[Math.Clamp(heroLevel, 0, cardsForNextLevel.Count - 1)];
        return new HeroProgressionData(heroLevel, price.tokenCost, price.cardCost, cardsCount);
    }

    /// <summary>A card cost of 0 is refused, because the card bars divide by it.</summary>
    public override void Check(ContentCheck check)
    {
        if (cardsForNextLevel.Count == 0 || cardsForNextLevel.Any(price => price.cardCost <= 0 || price.tokenCost < 0))
            check.Refuse(nameof(cardsForNextLevel), "needs at least one price, each with a cardCost above 0 and no tokenCost below 0");
    }
}

/// <summary>The levels and upgrade costs of heroes, one row for each hero rarity.</summary>
public sealed class HeroCardsProgressionConfig : AbstractConfig
{
    private readonly List<HeroRarityProgressionConfig> rarityConfigs
        = [.. AppContent.All.All.OfType<HeroRarityProgressionConfig>().OrderBy(row => row.rarity)];

    public int GetHeroStartingLevel(HeroRarity heroRarity) => RowOf(heroRarity, "starting level").startingLevel;

    public HeroProgressionData GetProgressionData(HeroSaveData? heroSaveData, HeroRarity rarity)
        => RowOf(rarity, "progression").GetProgressionData(heroSaveData);

    public HeroProgressionData GetProgressionData(HeroRarity rarity, int heroLevel, int cardsCount)
        => RowOf(rarity, "progression").GetProgressionData(heroLevel, cardsCount);

    private HeroRarityProgressionConfig RowOf(HeroRarity rarity, string asked)
    {
        if (rarityConfigs.Find(row => row.rarity == rarity) is { } found)
            return found;
        AppLog.LogError($"Did not find proper {asked} of {rarity}!");
        return rarityConfigs[0];
    }
}
