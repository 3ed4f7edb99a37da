using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Sells one currency for another, at the rate that each offer lists.
public sealed class ExchangeCurrencyModel
{
    [Inject] private readonly ExchangeCurrencyConfig config = null!;
    [Inject] private readonly EconomyModel economyModel = null!;
    [Inject] private readonly ShowBuySoftCurrencyPopupSignal showPopupSignal = null!;
    [Inject] private readonly ShowNoCurrencySignal showNoCurrencySignal = null!;
    [Inject] private readonly ShowRewardsSignal showRewardsSignal = null!;
    [Inject] private readonly ShopItemBoughtSignal itemBoughtSignal = null!;

    public void ShowConfirmationPopup(string productId)
    {
        if (config.GetOfferDataWithId(productId) is not { } offer)
            return;
        if (economyModel.HasEnoughCurrency(offer.Price, offer.PriceCurrency))
            showPopupSignal.Dispatch(offer);
        else
            showNoCurrencySignal.Dispatch(offer.PriceCurrency.ToCurrencyType());
    }

    public bool Buy(ExchangeCurrencyData? offer)
    {
        if (offer is null || !economyModel.TryRemove(offer.Price, offer.PriceCurrency, AnalyticsTarget.ShopExchange))
            return false;
        economyModel.AddCurrency(offer.ProductValue, offer.ProductCurrencyType, AnalyticsSource.ShopExchange);
        itemBoughtSignal.Dispatch(offer.ProductId);
        ShowPopupWithReward(offer);
        return true;
    }

    public void ShowPopupWithReward(ExchangeCurrencyData offer)
        => showRewardsSignal.Dispatch(ChestType.None, new CurrencyRewardData(offer.ProductCurrencyType, offer.ProductValue));
}
