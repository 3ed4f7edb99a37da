using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tests.Meta;

public sealed class ShopTests : IDisposable
{
    private readonly MenuVisit menu = new(tier: 4);

    public void Dispose() => menu.Dispose();

    private DailyOfferModel Daily => menu.Get<DailyOfferModel>();

    [Theory]
    [InlineData("CoinsTab", "coins.m", 60, 1000, 1000)]
    [InlineData("ChestsTab", "chest.epic", 350, 600, 700)]
    public void An_offer_pays_once_and_credits_once(string tab, string offer, int gems, int leastCoins, int mostCoins)
    {
        menu.Player.SetCurrencyAmount(CurrencyType.Gems, 2 * gems);
        menu.Player.SetCurrencyAmount(CurrencyType.Coins, 0);
        menu.Press("Shop", tab, offer, "Buy");
        Assert.Equal(gems, Amount(CurrencyType.Gems));
        Assert.InRange(Amount(CurrencyType.Coins), leastCoins, mostCoins);
        Assert.IsType<OpenChestWithRewardsScreen>(menu.Top);
    }

    [Fact]
    public void The_gold_pass_makes_the_season_premium_and_leaves_the_shop()
    {
        menu.Press("Shop", "GoldPassOffer", "GetIt");
        menu.Visit.Click("Buy");
        menu.Wait(1);
        Assert.True(menu.Get<BattlePassModel>().IsPremium);
        Assert.DoesNotContain("GoldPassOffer", menu.Reachable());
    }

    [Fact]
    public void The_gift_is_given_once_until_the_next_day()
    {
        var gift = Daily.Offers[0];
        var before = Amount(gift.currencyType);
        menu.Press("Shop");
        Assert.Equal(gift.productId, menu.Focused);
        menu.Press(gift.productId!);
        menu.Restart(away: TimeSpan.FromHours(23));
        Daily.Buy(gift.productId!);
        Assert.Equal(before + gift.amount, Amount(gift.currencyType));

        menu.Pass(TimeSpan.FromHours(1.1));
        Assert.Equal(6, Daily.Offers.Count(offer => offer.enabled));
    }

    [Theory]
    [InlineData(AdResult.Finished, 1)]
    [InlineData(AdResult.Skipped, 0)]
    public void Only_a_finished_advert_claims_its_offer_or_draws_new_ones(AdResult result, int times)
    {
        var offer = Daily.Offers[1];
        var before = Amount(offer.currencyType);
        var refreshTime = menu.Player.DailyOffersRefreshTime;
        menu.Press("Shop", offer.productId!);
        menu.Get<AdCompleteSignal>().Dispatch(new(AdType.Rewarded, AdsConfig.DailyDeal, result, ""));
        Assert.Equal(before + times * offer.amount, Amount(offer.currencyType));

        menu.Get<AdCompleteSignal>().Dispatch(new(AdType.Rewarded, AdsConfig.ReloadDailyDeals, result, ""));
        Assert.Equal((times == 1, times == 0), (Daily.IsDailyDealReloaded, Daily.Offers.Contains(offer)));
        Assert.Equal(refreshTime, menu.Player.DailyOffersRefreshTime);
    }

    private long Amount(CurrencyType type) => menu.Player.GetCurrencyAmount(type);
}
