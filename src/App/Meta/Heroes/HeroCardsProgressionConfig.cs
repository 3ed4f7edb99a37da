using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// A hero's level and cards, and what the next level costs.
public readonly record struct HeroProgressionData(
    int CurrentLevel, int NeededTokensToNextLevel, int NeededCardsToNextLevel, int CollectedCards);

/// The price of one level.
public readonly record struct HeroProgressionConfig(int TokenCost, int CardCost);

/// The prices of one rarity, indexed by the hero's level. Entry 0 is shown for a locked hero; the last entry repeats.
public sealed record HeroRarityProgressionConfig(
    HeroRarity Rarity, int StartingLevel, IReadOnlyList<HeroProgressionConfig> CardsForNextLevel)
{
    public HeroProgressionData GetProgressionData(int heroLevel, int cardsCount)
    {
        var price = CardsForNextLevel[Math.Min(heroLevel, CardsForNextLevel.Count - 1)];
        return new HeroProgressionData(heroLevel, price.TokenCost, price.CardCost, cardsCount);
    }
}

/// The levels and upgrade costs of heroes. Rarer heroes need fewer cards, because fewer come.
public sealed class HeroCardsProgressionConfig : AbstractConfig
{
    public List<HeroRarityProgressionConfig> rarityConfigs =
    [
        Row(HeroRarity.Base,
            tokens: [10, 10, 25, 50, 90, 140, 200, 280, 380, 500, 650, 820, 1000],
            cards: [5, 5, 10, 18, 28, 40, 55, 75, 100, 130, 165, 205, 250]),
        Row(HeroRarity.Rare,
            tokens: [15, 15, 30, 60, 105, 160, 230, 320, 430, 560, 730, 920, 1120],
            cards: [4, 4, 6, 11, 17, 24, 33, 45, 60, 78, 100, 124, 150]),
        Row(HeroRarity.Mythic,
            tokens: [20, 20, 35, 70, 120, 180, 260, 360, 480, 620, 800, 1000, 1240],
            cards: [3, 3, 4, 7, 10, 14, 20, 27, 35, 46, 58, 72, 88]),
    ];

    public int GetHeroStartingLevel(HeroRarity heroRarity) => RowOf(heroRarity, "starting level").StartingLevel;

    /// A null record is a locked hero: level 0, no cards.
    public HeroProgressionData GetProgressionData(HeroSaveData? heroSaveData, HeroRarity rarity)
        => GetProgressionData(rarity, heroSaveData?.HeroLevel ?? 0, heroSaveData?.CollectedHeroCards ?? 0);

    public HeroProgressionData GetProgressionData(HeroRarity rarity, int heroLevel, int cardsCount)
        => RowOf(rarity, "progression").GetProgressionData(heroLevel, cardsCount);

    private HeroRarityProgressionConfig RowOf(HeroRarity rarity, string asked)
    {
        if (rarityConfigs.Find(row => row.Rarity == rarity) is { } found)
            return found;
        AppLog.LogError($"Did not find proper {asked} of {rarity}!");
        return rarityConfigs[0];
    }

    private static HeroRarityProgressionConfig Row(HeroRarity rarity, int[] tokens, int[] cards)
        => new(rarity, StartingLevel: 1, [.. tokens.Zip(cards, (token, card) => new HeroProgressionConfig(token, card))]);
}
