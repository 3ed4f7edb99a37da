using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed record ShopChestData(string ProductId, ChestType ChestType, PriceCurrency PriceCurrency, int Price);

public sealed class ShopChestsConfig : AbstractConfig
{
    public List<ShopChestData> shopChests =
    [
        new("chest.small", ChestType.Small, PriceCurrency.Coins, 250),
        new("chest.medium", ChestType.Medium, PriceCurrency.Gems, 60),
        new("chest.large", ChestType.Large, PriceCurrency.Gems, 140),
        new("chest.epic", ChestType.Epic, PriceCurrency.Gems, 350),
    ];

    public ShopChestData? GetChestDataWithId(string productId) => shopChests.FindLast(chest => chest.ProductId == productId);
}

/// <summary>A pack of gems; the id is that of its store product.</summary>
public sealed record HardCurrencyData(string ProductId, int Value, ChestType Icon);

public sealed class HardCurrencyConfig : AbstractConfig
{
    public List<HardCurrencyData> offers =
    [
        new("gems.s", 80, ChestType.GemS),
        new("gems.m", 450, ChestType.GemM),
        new("gems.l", 950, ChestType.GemL),
        new("gems.xl", 2000, ChestType.GemXL),
    ];

    public HardCurrencyData? GetOfferDataWithId(string productId) => offers.FindLast(offer => offer.ProductId == productId);
}

public sealed record ExchangeCurrencyData(
    string ProductId, ChestType Icon, PriceCurrency PriceCurrency, int Price, CurrencyType ProductCurrencyType, int ProductValue);

public sealed class ExchangeCurrencyConfig : AbstractConfig
{
    public List<ExchangeCurrencyData> offers =
    [
        new("coins.s", ChestType.CoinS, PriceCurrency.Gems, 20, CurrencyType.Coins, 300),
        new("coins.m", ChestType.CoinM, PriceCurrency.Gems, 60, CurrencyType.Coins, 1000),
        new("coins.l", ChestType.CoinL, PriceCurrency.Gems, 150, CurrencyType.Coins, 2800),
        new("tokens.s", ChestType.HeroTokenS, PriceCurrency.Coins, 300, CurrencyType.HeroTokens, 50),
        new("tokens.m", ChestType.HeroTokenM, PriceCurrency.Gems, 40, CurrencyType.HeroTokens, 150),
        new("tokens.l", ChestType.HeroTokenL, PriceCurrency.Gems, 100, CurrencyType.HeroTokens, 420),
    ];

    public ExchangeCurrencyData? GetOfferDataWithId(string productId) => offers.FindLast(offer => offer.ProductId == productId);
}
