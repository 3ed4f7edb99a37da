using Cairnfall.App.Meta;

namespace Cairnfall.Shelf;

public static class DailyOfferById
{
    public static DailyOffersData? GetOfferDataWithId(this DailyOffersConfig config, string productId)
        => config.offers.FindLast(offer => offer.ProductId == productId);
}
