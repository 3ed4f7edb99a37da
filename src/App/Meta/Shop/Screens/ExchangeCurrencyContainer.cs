using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// The section that sells one currency for others.
public sealed class ExchangeCurrencyContainer(CurrencyType offersType) : ShopTabContainer
{
    public CurrencyType OffersType => offersType;
}

public sealed class ExchangeCurrencyContainerMediator : KelMediator<ExchangeCurrencyContainer>
{
    [Inject] private readonly ExchangeCurrencyConfig config = null!;
    [Inject] private readonly ShopExchangeCurrencyFactory factory = null!;

    public override void OnRegister()
    {
        foreach (var offer in config.offers.Where(offer => offer.ProductCurrencyType == view.OffersType))
            view.AddCard(factory.CreateButton(offer, view.Well));
    }
}

public sealed class ExchangeCurrencyButton : BaseShopButton;

public sealed class ExchangeCurrencyButtonMediator : KelButtonMediator<ExchangeCurrencyButton>
{
    [Inject] private readonly ExchangeCurrencyModel model = null!;

    protected override void OnClick() => model.ShowConfirmationPopup(view.ShopItemId);
}
