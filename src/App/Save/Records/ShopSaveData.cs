using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public enum PriceCurrency { None = 0, Coins = 1, Gems = 2, HeroTokens = 3, Ad = 4, Dollars = 5, Free = 6 }

/// <summary>Chests, and everything else that has a picture in the shop.</summary>
public enum ChestType
{
    None = 0,
    Small = 1,
    Medium = 2,
    Large = 3,
    Epic = 4,
    Custom_1 = 30,
    Custom_2 = 31,
    Custom_3 = 32,
    CoinS = 100,
    CoinM = 101,
    CoinL = 102,
    CoinXL = 103,
    HeroTokenS = 201,
    HeroTokenM = 202,
    HeroTokenL = 203,
    HeroTokenXL = 204,
    GemS = 301,
    GemM = 302,
    GemL = 303,
    GemXL = 304,
    Gem2XL = 305,
    Gem3XL = 306,
    EnergyS = 401,
    HeroCardStack = 1000,
    ItemCardStack = 2000,
    BankHeroTokens = 3000,
}

public static class ChestHelper
{
    /// <summary>False for heaps, stacks and the bank.</summary>
    public static bool IsChest(this ChestType type) => type is > ChestType.None and < ChestType.CoinS;
}

public sealed class ShopSaveData
{
    public long DailyOffersRefreshTime { get; set; }
    public bool IsDailyDealReloaded { get; set; }
    public List<DailyOfferSaveData>? ShopDailyOffers { get; set; }
}

/// <summary>One daily offer. The fields are the stored form; the properties are written too, but only OfferEnabled is read back.</summary>
public sealed class DailyOfferSaveData
{
    public string? productId;
    public PriceCurrency priceCurrency;
    public ChestType icon;

    /// <summary>None: it sells cards of the hero.</summary>
    public CurrencyType currencyType;
    public HeroId specificHero;
    public int amount;
    public int price;

    /// <summary>True until the offer is claimed.</summary>
    public bool enabled;

    public PriceCurrency PriceCurrency => priceCurrency;
    public CurrencyType CurrencyType => currencyType;
    public HeroId SpecificHero => specificHero;
    public ChestType Icon => icon;
    public int Amount => amount;
    public int Price => price;
    public string? ProductId => productId;
    public bool OfferEnabled { get => enabled; set => enabled = value; }
}
