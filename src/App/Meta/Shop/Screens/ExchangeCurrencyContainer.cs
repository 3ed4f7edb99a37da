using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The section that sells one currency for others.
public sealed class ExchangeCurrencyContainer(CurrencyType offersType) : ShopTabContainer
{
    public CurrencyType OffersType => offersType;
}

public sealed class ExchangeCurrencyContainerMediator : KelMediator<ExchangeCurrencyContainer>
{
    [Inject] private readonly ExchangeCurrencyConfig config = null!;
    [Inject] private readonly ChestIconConfig icons = null!;

    public override void OnRegister()
    {
        var hue = view.OffersType == CurrencyType.Coins ? Palette.Blue : Palette.Orange;
        foreach (var offer in config.offers.Where(offer => offer.ProductCurrencyType == view.OffersType))
        {
            var card = view.AddCard(new ExchangeCurrencyButton(), offer.ProductId, hue);
            card.SetGoods(offer.ProductValue, icons.GetIcon(offer.Icon));
            card.Price.SetPrice(offer.PriceCurrency, offer.Price);
        }
    }
}

public sealed class ExchangeCurrencyButton : BaseShopButton;

public sealed class ExchangeCurrencyButtonMediator : KelButtonMediator<ExchangeCurrencyButton>
{
    [Inject] private readonly ExchangeCurrencyModel model = null!;

    protected override void OnClick() => model.ShowConfirmationPopup(view.ShopItemId);
}
