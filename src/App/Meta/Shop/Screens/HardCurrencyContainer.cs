using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The section of the gem packs.
public sealed class HardCurrencyContainer : ShopTabContainer;

public sealed class HardCurrencyContainerMediator : KelMediator<HardCurrencyContainer>
{
    [Inject] private readonly HardCurrencyConfig config = null!;
    [Inject] private readonly IAPModel iapModel = null!;
    [Inject] private readonly ChestIconConfig icons = null!;

    public override void OnRegister()
    {
        foreach (var pack in config.offers)
        {
            var card = view.AddCard(new HardCurrencyButton(), pack.ProductId, Palette.Violet);
            card.SetGoods(pack.Value, icons.GetIcon(pack.Icon));
            card.Price.SetPrice(PriceCurrency.Dollars, iapModel.GetPriceString(pack.ProductId));
        }
    }
}

public sealed class HardCurrencyButton : BaseShopButton;

public sealed class HardCurrencyButtonMediator : KelButtonMediator<HardCurrencyButton>
{
    [Inject] private readonly HardCurrencyModel model = null!;

    protected override void OnClick() => model.Buy(view.ShopItemId);
}
