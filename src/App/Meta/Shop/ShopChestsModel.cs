using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Sells chests for coins and gems.
public sealed class ShopChestsModel
{
    [Inject] private readonly ShopChestsConfig config = null!;
    [Inject] private readonly AllGenericChestsConfig genericChests = null!;
    [Inject] private readonly EconomyModel economyModel = null!;
    [Inject] private readonly OpenChestSignal openChestSignal = null!;
    [Inject] private readonly ShowBuyChestPopupSignal showPopupSignal = null!;
    [Inject] private readonly ShowNoCurrencySignal showNoCurrencySignal = null!;
    [Inject] private readonly ShopItemBoughtSignal itemBoughtSignal = null!;

    public IReadOnlyList<ShopChestData> GetAvailableChests() => config.shopChests;

    public void ShowConfirmationPopup(string productId)
    {
        if (config.GetChestDataWithId(productId) is not { } chest)
            return;
        if (economyModel.HasEnoughCurrency(chest.Price, chest.PriceCurrency))
            showPopupSignal.Dispatch(chest);
        else
            showNoCurrencySignal.Dispatch(chest.PriceCurrency.ToCurrencyType());
    }

    public bool Buy(ShopChestData? chest)
    {
        if (chest is null || genericChests.GetGenericConfig(chest.ChestType) is not { } recipe)
            return false;
        if (!economyModel.TryRemove(chest.Price, chest.PriceCurrency, AnalyticsTarget.ShopChest))
            return false;
        openChestSignal.Dispatch(recipe);
        itemBoughtSignal.Dispatch(chest.ProductId);
        return true;
    }
}
