using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>
/// Takes the day's gift, watches its advert, and buys the hero cards and tokens that cost coins: they are cheaper nowhere.
/// Spare gems go to hero cards.
/// </summary>
internal sealed class TakeDailyOffers : Chore
{
    private const int GemsForEnergy = 100;

    [Inject] private readonly DailyOfferModel daily = null!;
    [Inject] private readonly EconomyModel economy = null!;
    [Inject] private readonly PlayerSaveModel player = null!;
    [Inject] private readonly TutorialConfig tutorial = null!;

    public override bool IsDue => player.Trophies >= tutorial.trophiesToUnlockMenuFeatures && daily.Offers.Any(IsWanted);

    public override IEnumerable<Step> Steps()
    {
        yield return Press<ShowShopButton>();
        foreach (var offer in daily.Offers.ToList().Where(IsWanted))
            yield return Press<DailyOfferButton>(card => card.ShopItemId == offer.productId) with { IsNeeded = () => IsOffered(offer) };
    }

    private bool IsWanted(DailyOfferSaveData offer) => offer.enabled && offer.priceCurrency switch
    {
        PriceCurrency.Free or PriceCurrency.Ad => true,
        PriceCurrency.Coins => offer.currencyType != CurrencyType.Energy && economy.HasEnoughCurrency(offer.price, CurrencyType.Coins),
        PriceCurrency.Gems => offer.currencyType == CurrencyType.None
            && economy.HasEnoughCurrency(offer.price + GemsForEnergy, CurrencyType.Gems),
        _ => false,
    };

    /// <summary>The day's offers may be replaced while the shop is open.</summary>
    private bool IsOffered(DailyOfferSaveData offer) => player.GetDailyOffer(offer.productId!) is { enabled: true };
}
