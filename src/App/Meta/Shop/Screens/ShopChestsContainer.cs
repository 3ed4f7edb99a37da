using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class ShopChestsContainer : ShopTabContainer;

public sealed class ShopChestsContainerMediator : KelMediator<ShopChestsContainer>
{
    [Inject] private readonly ShopChestsModel model = null!;
    [Inject] private readonly ShopViewConfig looks = null!;
    [Inject] private readonly ChestIconConfig icons = null!;

    public override void OnRegister()
    {
        foreach (var chest in model.GetAvailableChests())
        {
            var card = view.AddCard(new ShopChestButton(), chest.ProductId, looks.GetChestBackground(chest.ChestType) ?? Palette.Blue);
            card.SetGoods(looks.GetChestName(chest.ChestType), icons.GetIcon(chest.ChestType));
            card.Price.SetPrice(chest.PriceCurrency, chest.Price);
        }
    }
}

public sealed class ShopChestButton : BaseShopButton;

public sealed class ShopChestButtonMediator : KelButtonMediator<ShopChestButton>
{
    [Inject] private readonly ShopChestsModel model = null!;

    protected override void OnClick() => model.ShowConfirmationPopup(view.ShopItemId);
}
