using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Reports gem packs, exchanges and chests; the gold pass has its own event.
public sealed class ShopItemBoughtAnalyticsCommand : KelCommand
{
    [Inject] private readonly string productId = null!;
    [Inject] private readonly HardCurrencyConfig gems = null!;
    [Inject] private readonly ExchangeCurrencyConfig exchange = null!;
    [Inject] private readonly ShopChestsConfig chests = null!;
    [Inject] private readonly IAnalyticsService analytics = null!;

    public override void Execute()
    {
        if (gems.offers.Find(row => row.ProductId == productId) is { } pack)
            Report(pack.Icon, pack.Value);
        else if (exchange.offers.Find(row => row.ProductId == productId) is { } offer)
            Report(offer.Icon, offer.ProductValue);
        else if (chests.shopChests.Find(row => row.ProductId == productId) is { } chest)
            Report(chest.ChestType, 1);
    }

    private void Report(ChestType type, int amount) => analytics.LogEvent(
        AnalyticsEvent.Create("ShopItemBought").Parameter("id", productId).Parameter("type", type).Parameter("amount", amount));
}

public sealed class ShopPurchaseAnalyticsCommand : KelCommand
{
    [Inject] private readonly PurchaseResultData result = null!;
    [Inject] private readonly GoldPassModel goldPassModel = null!;
    [Inject] private readonly HardCurrencyConfig gems = null!;
    [Inject] private readonly IAnalyticsService analytics = null!;

    public override void Execute()
    {
        if (result.Status != PurchaseStatus.Success)
            return;
        if (goldPassModel.IsGoldPassProduct(result.ProductId))
            analytics.LogEvent(AnalyticsEvent.Create("ShopGoldPassBought").Parameter("type", result.ProductId));
        else if (gems.GetOfferDataWithId(result.ProductId) is { } pack)
            analytics.LogEvent(AnalyticsEvent.Create("ShopGemsBought").Parameter("type", pack.Icon).Parameter("amount", pack.Value));
        else
            AppLog.LogError("Shop purchase is not a hard currency data");
    }
}

public sealed class DailyDealClaimedAnalyticsCommand : KelCommand
{
    [Inject] private readonly DailyOfferSaveData offer = null!;
    [Inject] private readonly IAnalyticsService analytics = null!;

    public override void Execute() => analytics.LogEvent(
        AnalyticsEvent.Create("DailyDealClaimed").Parameter("type", offer.productId ?? "").Parameter("costType", offer.priceCurrency));
}
