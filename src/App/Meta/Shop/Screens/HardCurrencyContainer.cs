using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// The section of the gem packs.
public sealed class HardCurrencyContainer : ShopTabContainer;

public sealed class HardCurrencyContainerMediator : KelMediator<HardCurrencyContainer>
{
    [Inject] private readonly HardCurrencyConfig config = null!;
    [Inject] private readonly ShopHardCurrencyFactory factory = null!;

    public override void OnRegister()
    {
        foreach (var pack in config.offers)
            view.AddCard(factory.CreateButton(pack, view.Well));
    }
}

public sealed class HardCurrencyButton : BaseShopButton;

public sealed class HardCurrencyButtonMediator : KelButtonMediator<HardCurrencyButton>
{
    [Inject] private readonly HardCurrencyModel model = null!;

    protected override void OnClick() => model.Buy(view.ShopItemId);
}
