using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class ShopChestsFactory : KelFactory<ShopChestButton>
{
    [Inject] private readonly ChestIconConfig icons = null!;
    [Inject] private readonly ShopViewConfig looks = null!;

    public ShopChestButton CreateButton(ShopChestData chest, Rect parent)
    {
        var button = GetInstance(parent.Object);
        button.SetShopItemId(chest.ProductId);
        button.SetHeader(looks.GetChestName(chest.ChestType));
        button.SetIcon(icons.GetIcon(chest.ChestType));
        button.SetBackground(looks.GetChestBackground(chest.ChestType) ?? Palette.Blue);
        button.SetPrice(chest.PriceCurrency, $"{chest.Price}");
        return button;
    }
}

/// <summary>Hands out the cards of the gem packs.</summary>
public sealed class ShopHardCurrencyFactory : KelFactory<HardCurrencyButton>
{
    [Inject] private readonly IAPModel iapModel = null!;
    [Inject] private readonly ChestIconConfig icons = null!;
    [Inject] private readonly ShopViewConfig looks = null!;

    public HardCurrencyButton CreateButton(HardCurrencyData pack, Rect parent)
    {
        var button = GetInstance(parent.Object);
        button.SetShopItemId(pack.ProductId);
        button.SetAmount(pack.Value);
        button.SetIcon(icons.GetIcon(pack.Icon));
        button.SetBackground(looks.GetCurrencyBackground(CurrencyType.Gems));
        button.SetPrice(PriceCurrency.Dollars, iapModel.GetPriceString(pack.ProductId));
        Showcase.Of(button).Line.Text = looks.GetHeapName(pack.Icon);
        return button;
    }
}

/// <summary>Hands out the cards of the sections that sell coins and hero tokens.</summary>
public sealed class ShopExchangeCurrencyFactory : KelFactory<ExchangeCurrencyButton>
{
    [Inject] private readonly ChestIconConfig icons = null!;
    [Inject] private readonly ShopViewConfig looks = null!;

    public ExchangeCurrencyButton CreateButton(ExchangeCurrencyData offer, Rect parent)
    {
        var button = GetInstance(parent.Object);
        button.SetShopItemId(offer.ProductId);
        button.SetAmount(offer.ProductValue);
        button.SetIcon(icons.GetIcon(offer.Icon));
        button.SetBackground(looks.GetCurrencyBackground(offer.ProductCurrencyType));
        button.SetPrice(offer.PriceCurrency, $"{offer.Price}");
        Showcase.Of(button).Line.Text = looks.GetHeapName(offer.Icon);
        return button;
    }
}

/// <summary>Hands out the cards of the daily offers, and takes them back whenever the offers change.</summary>
public sealed class ShopDailyOffersFactory : KelFactory<DailyOfferButton>
{
    [Inject] private readonly ShopViewConfig looks = null!;
    [Inject] private readonly ChestIconConfig icons = null!;
    [Inject] private readonly AllHeroesViewCollection heroes = null!;

    public DailyOfferButton CreateButton(DailyOfferSaveData offer, Rect parent)
    {
        var button = GetInstance(parent.Object);
        button.SetShopItemId(offer.productId ?? "");
        button.SetAmount(offer.amount);
        button.SetPrice(offer.priceCurrency, $"{offer.price}");
        if (offer.icon == ChestType.None && heroes.GetConfigById(offer.specificHero) is { } hero)
        {
            button.SetHeroIcon(hero.HeroCard);
            button.SetBackground(hero.HeroDetailBg);
        }
        else
        {
            button.SetIcon(icons.GetIcon(offer.icon));
            button.SetBackground(looks.GetCurrencyBackground(offer.currencyType));
        }
        button.SetClaimed(!offer.enabled);
        button.SetCounterVisibility(DailyOfferModel.IsWaitingGift(offer));
        return button;
    }
}
