using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using static Cairnfall.App.Save.PriceCurrency;

namespace Cairnfall.App.Meta;

/// <summary>The template of a daily offer. Without a currency in CurrencyRewards it sells hero cards.</summary>
public sealed record DailyOffersData(string ProductId, PriceCurrency PriceCurrency, int Price, ChestType Icon)
{
    public CurrencyRewardConfig CurrencyRewards { get; init; } = new();
    public HeroCardRewardConfig HeroCardRewards { get; init; } = new();

    public bool IsCurrencyOffer => CurrencyRewards.currencyType != CurrencyType.None;
}

public sealed class DailyOffersConfig : AbstractConfig
{
    public string goldPassProductId = "pass.gold";

    /// <summary>One offer is drawn for each entry.</summary>
    public List<PriceCurrency> offersOrder = [Free, Ad, Coins, Coins, Gems, Gems];

    public List<DailyOffersData> offers =
    [
        Heap("daily.gift.coins", Free, 0, ChestType.CoinS, CurrencyType.Coins, 60, 80, 5),
        Heap("daily.gift.tokens", Free, 0, ChestType.HeroTokenS, CurrencyType.HeroTokens, 18, 24, 2),
        Heap("daily.gift.gems", Free, 0, ChestType.GemS, CurrencyType.Gems, 5, 8),
        Heap("daily.show.tokens", Ad, 0, ChestType.HeroTokenS, CurrencyType.HeroTokens, 30, 40, 2),
        Heap("daily.show.coins", Ad, 0, ChestType.CoinS, CurrencyType.Coins, 120, 150, 6),
        Heap("daily.coins.tokens", Coins, 120, ChestType.HeroTokenS, CurrencyType.HeroTokens, 25, 30, 2),
        Heap("daily.coins.energy", Coins, 80, ChestType.EnergyS, CurrencyType.Energy, 20, 20),
        Cards("daily.coins.base", Coins, 120, HeroRarity.Base, 8, 10, 1),
        Cards("daily.coins.rare", Coins, 220, HeroRarity.Rare, 4, 5),
        Heap("daily.gems.tokens", Gems, 25, ChestType.HeroTokenM, CurrencyType.HeroTokens, 100, 110, 5),
        Heap("daily.gems.coins", Gems, 25, ChestType.CoinM, CurrencyType.Coins, 420, 460),
        Cards("daily.gems.rare", Gems, 35, HeroRarity.Rare, 10, 12),
        Cards("daily.gems.mythic", Gems, 45, HeroRarity.Mythic, 5, 6),
    ];

    /// <summary>A period of 0 would draw new offers without end, and is refused.</summary>
    public int ReloadTimeInHours
    {
        get;
        init => field = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(ReloadTimeInHours));
    } = 24;

    private static DailyOffersData Heap(
        string id, PriceCurrency currency, int price, ChestType icon, CurrencyType type, int min, int max, float perTier = 0)
        => new(id, currency, price, icon)
        {
            CurrencyRewards = new()
            {
                currencyType = type,
                currencyAmountRange = new() { min = min, max = max },
                currencyTrophyMultiplier = perTier,
            },
        };

    private static DailyOffersData Cards(
        string id, PriceCurrency currency, int price, HeroRarity rarity, int min, int max, float perTier = 0)
        => new(id, currency, price, ChestType.None)
        {
            HeroCardRewards = new()
            {
                targetRarity = rarity,
                cardsAmountRange = new() { min = min, max = max },
                cardsAmountTrophyMultiplier = perTier,
            },
        };
}
