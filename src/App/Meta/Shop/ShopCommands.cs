using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Credits a store purchase. IAPModel writes the save and confirms the purchase afterwards.
public sealed class HandlePurchaseCommand : KelCommand
{
    [Inject] private readonly PurchaseResultData result = null!;
    [Inject] private readonly GoldPassModel goldPassModel = null!;
    [Inject] private readonly HardCurrencyModel hardCurrencyModel = null!;

    public override void Execute()
    {
        if (result.Status == PurchaseStatus.Failure)
            return;
        if (goldPassModel.IsGoldPassProduct(result.ProductId))
            goldPassModel.CompletePurchase(result.ProductId);
        else
            hardCurrencyModel.CompletePurchase(result.ProductId);
    }
}

public sealed class ClaimAdDailyDealCommand : KelCommand
{
    [Inject] private readonly AdResultData ad = null!;
    [Inject] private readonly DailyOfferModel dailyOfferModel = null!;

    public override void Execute()
    {
        if (ad is { Placement: AdsConfig.DailyDeal, Result: AdResult.Finished })
            dailyOfferModel.CollectRewardAdDeal();
    }
}

public sealed class ReloadDailyDealAdCompleteCommand : KelCommand
{
    [Inject] private readonly AdResultData ad = null!;
    [Inject] private readonly DailyOfferModel dailyOfferModel = null!;

    public override void Execute()
    {
        if (ad is { Placement: AdsConfig.ReloadDailyDeals, Result: AdResult.Finished })
            dailyOfferModel.ReloadDailyDealForAd();
    }
}
