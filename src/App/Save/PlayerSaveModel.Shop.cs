namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    public long DailyOffersRefreshTime
    {
        get => save?.ShopData?.DailyOffersRefreshTime ?? 0;
        set => Change(save => (save.ShopData ??= new()).DailyOffersRefreshTime = value);
    }

    public bool IsDailyDealReloaded
    {
        get => save?.ShopData?.IsDailyDealReloaded ?? false;
        set => Change(save => (save.ShopData ??= new()).IsDailyDealReloaded = value);
    }

    /// <summary>Null until the first offers are drawn.</summary>
    public List<DailyOfferSaveData>? ShopDailyOffers
    {
        get => save?.ShopData?.ShopDailyOffers;
        set => Change(save => (save.ShopData ??= new()).ShopDailyOffers = value);
    }

    /// <summary>The last offer of this product, or null.</summary>
    public DailyOfferSaveData? GetDailyOffer(string productId) => ShopDailyOffers?.FindLast(offer => offer.productId == productId);

    public void DisableDailyOffer(DailyOfferSaveData? offer) => Change(_ => offer?.enabled = false);
}
