using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public sealed class DailyOfferButton : BaseShopButton
{
    public void SetOffer(DailyOfferSaveData offer, Icon picture)
    {
        SetGoods(offer.amount, picture);
        this.Price.SetPrice(offer.priceCurrency, offer.price);
        State = offer.enabled ? ButtonState.Active : ButtonState.Inactive;
        this.Goods.IsClaimed = !offer.enabled;
        if (DailyOfferModel.IsWaitingGift(offer))
            this.Rect.AddBadge(new CounterView { ShowNumber = false }).SetCount(1);
        if (!offer.enabled)
            this.Rect.AddCheck().PinCenter(At.UpperRight, -34, -34, 52, 52);
    }
}

public sealed class DailyOfferButtonMediator : KelButtonMediator<DailyOfferButton>
{
    [Inject] private readonly DailyOfferModel model = null!;
    [Inject] private readonly InfoTextFactory infoTextFactory = null!;

    protected override void OnClick()
    {
        if (!model.Buy(view.ShopItemId))
            infoTextFactory.CreateInfoText(new("No advert right now", view.Rect));
    }
}

/// Draws the daily offers anew for an advert, once a day.
public sealed class RefreshDailyOffersButton : KelButton;

public sealed class RefreshDailyOffersButtonMediator : KelButtonMediator<RefreshDailyOffersButton>
{
    [Inject] private readonly DailyOfferModel model = null!;
    [Inject] private readonly IAdsModel adsModel = null!;
    [Inject] private readonly InfoTextFactory infoTextFactory = null!;
    [Inject] private readonly ShopDailyOffersRefreshed refreshedSignal = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        refreshedSignal.AddListener(Refresh, this);
        Refresh();
    }

    protected override void OnClick()
    {
        if (!adsModel.TryShowAd(AdsConfig.ReloadDailyDeals))
            infoTextFactory.CreateInfoText(new("No advert right now", view.Rect));
    }

    private void Refresh() => view.State = model.IsDailyDealReloaded ? ButtonState.Inactive : ButtonState.Normal;
}
