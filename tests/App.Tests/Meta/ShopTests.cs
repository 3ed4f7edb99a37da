/*
 * Drives the shop through its own buttons and checks the balances, the window on top and the
 * reported events. Each test presses cards and confirmations on a MenuVisit, or dispatches the
 * result of an advert itself, and moves the clock with Pass or Restart where a new day matters.
 * Offer replaces the day's offers by a single known one, Collect closes the reward screens until
 * the shop is on top again, and Amount and Events read the outcome.
 */
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Services;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Meta;

public sealed class ShopTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so balances and offers that one case sets don't
    /// reach the next.
    /// </summary>
    private readonly MenuVisit menu = new(tier: 4);

    public void Dispose() => menu.Dispose();

    private DailyOfferModel Daily => menu.Get<DailyOfferModel>();

    [Theory]
    [InlineData("CoinsTab", "coins.m", 60, 1000, 1000)]
    [InlineData("ChestsTab", "chest.epic", 350, 600, 700)]
    public void An_offer_pays_once_and_credits_once(string tab, string offer, int gems, int leastCoins, int mostCoins)
    {
        // Twice the price is given so that a second charge could be paid too and would show: 120
        // gems must end at 60, not at 0.
        menu.Player.SetCurrencyAmount(CurrencyType.Gems, 2 * gems);
        // Starting from zero, the final balance is what the purchase gave: exactly 1000 for the
        // coin pack, 600 to 700 for the chest.
        menu.Player.SetCurrencyAmount(CurrencyType.Coins, 0);
        menu.Press("Shop", tab, offer, "Buy");
        Assert.Equal(gems, Amount(CurrencyType.Gems));
        Assert.InRange(Amount(CurrencyType.Coins), leastCoins, mostCoins);
        Assert.IsType<OpenChestWithRewardsScreen>(menu.Top);
    }

    [Fact]
    public void The_gold_pass_makes_the_season_premium_and_leaves_the_shop()
    {
        menu.Press("Shop", "GoldPassOffer");
        Assert.Contains("+25%", menu.Texts());
        menu.Press("GetIt");
        menu.Visit.Click("Buy");
        menu.Wait(1);
        Assert.True(menu.Get<BattlePassModel>().IsPremium);
        Assert.DoesNotContain("GoldPassOffer", menu.Reachable());
    }

    [Fact]
    public void The_gift_is_given_once_until_the_next_day()
    {
        // The first of the day's offers is the free gift, which also takes the focus when the shop
        // opens.
        var gift = Daily.Offers[0];
        var before = Amount(gift.currencyType);
        menu.Press("Shop");
        Assert.Equal(gift.productId, menu.Focused);
        menu.Press(gift.productId!);
        // 23 hours are still the same day, so the gift must stay claimed after the restart. The
        // 1.1 hours further down make it more than 24 and bring six fresh offers.
        menu.Restart(away: TimeSpan.FromHours(23));
        // Calls the model directly, because a press on the card would test the button as well; the
        // balance must not grow a second time.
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
        // The result is dispatched by hand, so the test needn't wait for an advert to play. In the
        // sums below, times is 1 or 0 and switches the reward on or off.
        menu.Get<AdCompleteSignal>().Dispatch(new(AdType.Rewarded, AdsConfig.DailyDeal, result, ""));
        Assert.Equal(before + times * offer.amount, Amount(offer.currencyType));

        menu.Get<AdCompleteSignal>().Dispatch(new(AdType.Rewarded, AdsConfig.ReloadDailyDeals, result, ""));
        // A finished reload replaces the offers, so the old one is gone; a skipped one leaves it
        // in place. Neither may move the time of the next daily refresh.
        Assert.Equal((times == 1, times == 0), (Daily.IsDailyDealReloaded, Daily.Offers.Contains(offer)));
        Assert.Equal(refreshTime, menu.Player.DailyOffersRefreshTime);
    }

    [Fact]
    public void An_advert_pays_its_offer_even_if_the_next_day_begins_meanwhile()
    {
        var offer = Daily.Offers[1];
        var before = Amount(offer.currencyType);
        menu.Press("Shop", offer.productId!);

        // The day changes while the advert is still running. Its offer is already out of the list
        // when the advert ends, so the payment can't rely on finding it there.
        menu.Pass(TimeSpan.FromHours(25));
        Assert.DoesNotContain(offer, Daily.Offers);
        menu.Wait(4);

        Assert.Equal(before + offer.amount, Amount(offer.currencyType));
        // All six new offers must still be open: the late payment may not use up one of them.
        Assert.Equal(6, Daily.Offers.Count(one => one.enabled));
    }

    [Theory]
    [InlineData(PriceCurrency.Coins, 0)]
    [InlineData(PriceCurrency.Gems, 0)]
    [InlineData(PriceCurrency.Coins, 1)]
    [InlineData(PriceCurrency.Gems, 1)]
    public void A_daily_offer_takes_its_price_once_and_stays_for_a_player_who_lacks_it(PriceCurrency currency, int lacking)
    {
        var offer = Offer(new()
        {
            priceCurrency = currency, price = 25, icon = ChestType.HeroTokenS, currencyType = CurrencyType.HeroTokens,
        });
        var (purse, tokens) = (currency.ToCurrencyType(), Amount(CurrencyType.HeroTokens));
        // A lacking of 1 leaves 24 of the 25 needed, the closest case that must be refused.
        menu.Player.SetCurrencyAmount(purse, 25 - lacking);

        menu.Press("Shop", "offer");

        var isBought = lacking == 0;
        Assert.IsType(isBought ? typeof(OpenChestWithRewardsScreen) : typeof(NoCurrencyWindow), menu.Top);
        // With 25 in the purse the result is 0 and ten more tokens; with 24 both amounts stay as
        // they were.
        Assert.Equal((isBought ? 0 : 24, tokens + (isBought ? 10 : 0)), (Amount(purse), Amount(CurrencyType.HeroTokens)));
        // The offer returned by the helper is the object that was put into the save, so its flag
        // shows whether the claim was recorded.
        Assert.Equal((!isBought, !isBought), (offer.enabled, menu.All<DailyOfferButton>().Single().Interactable));
        Assert.Equal(isBought ? [$"type=offer costType={currency}"] : [], Events("DailyDealClaimed"));
    }

    /// <summary>
    /// Both heroes are unlocked in the end, but the Hunter was so before, and his cards must not be
    /// announced as new.
    /// </summary>
    [Theory]
    [InlineData(HeroId.Shaman, true)]
    [InlineData(HeroId.Hunter, false)]
    public void The_cards_of_an_offer_are_new_only_if_they_unlock_their_hero(HeroId hero, bool isNew)
    {
        Offer(new() { priceCurrency = PriceCurrency.Free, specificHero = hero });
        var shown = new List<HeroCardRewardData>();
        // The listener has to be there before the press, since the rewards are announced during
        // the claim.
        menu.Get<ShowRewardsSignal>().AddListener(rewards => shown.AddRange(rewards.HeroCards));

        menu.Press("Shop", "offer");

        Assert.Equal([new HeroCardRewardData(hero, 10, isNew)], shown);
        Assert.True(menu.Player.IsHeroUnlocked(hero));
    }

    [Fact]
    public void A_claimed_card_keeps_the_focus_and_comes_back_fresh_with_the_next_day()
    {
        menu.Hands = Hands.Keyboard;
        var gift = Daily.Offers[0].productId!;
        menu.Press("Shop", gift);
        Collect();
        Assert.Equal(gift, menu.Focused);
        // The exclamation mark points to an unclaimed gift: it goes with the claim, and exactly
        // one comes back with the new day.
        Assert.DoesNotContain("!", menu.Texts());

        menu.Pass(TimeSpan.FromHours(25));

        var cards = menu.All<DailyOffersContainer>().Single().ButtonsInstances;
        // Compares the order as well: after the change of day the open screen must show the cards
        // in the order of the model's list.
        Assert.Equal(Daily.Offers.Select(offer => offer.productId), cards.Select(card => card.ShopItemId));
        Assert.All(cards, card => Assert.True(card.Interactable && !card.Goods.IsLocked));
        Assert.Single(menu.Texts(), "!");
    }

    /// <summary>
    /// The columns are the card, its confirming button if it has one, the item event, and the store
    /// event with its values. Chests and tokens report an item only, gems report both, and the gold
    /// pass reports only the store event.
    /// </summary>
    [Theory]
    [InlineData("chest.small", "Buy", "id=chest.small type=Small amount=1")]
    [InlineData("tokens.s", "Buy", "id=tokens.s type=HeroTokenS amount=50")]
    [InlineData("gems.m", null, "id=gems.m type=GemM amount=450", "ShopGemsBought", "type=GemM amount=450")]
    [InlineData("GoldPassOffer", "GetIt", null, "ShopGoldPassBought", "type=pass.gold")]
    public void A_purchase_is_reported_once(string card, string? confirm, string? item, string? storeEvent = null, string? values = null)
    {
        menu.Press("Shop", card);
        if (confirm is not null)
            menu.Press(confirm);
        // Until the store's own Buy is clicked, no store event may be reported.
        Assert.Empty(Events("ShopGemsBought").Concat(Events("ShopGoldPassBought")));
        if (storeEvent is not null)
        {
            menu.Visit.Click("Buy");
            menu.Wait(1);
            Assert.Equal([values!], Events(storeEvent));
        }
        Assert.Equal(item is null ? [] : [item], Events("ShopItemBought"));
    }

    [Fact]
    public void Each_tab_shows_its_whole_section_and_stays_open()
    {
        menu.Press("Shop");
        // The buttons are collected once and kept, so that the last check can compare the look of
        // the same objects after each press.
        var tabs = menu.All<ShopCategoryButtonView>();
        foreach (var tab in tabs.Reverse())
        {
            menu.Press(tab);
            var section = menu.All<ShopTabContainer>().Single(section => section.Category == tab.Category).Well.ScreenArea;
            // Only the left and right edges count here; a section may be taller than the screen.
            Assert.True(section.Min.X > 0 && section.Max.X < Show.Canvases.ScreenSize.X, $"{tab.Category} is cut.");
            Assert.Equal([tab], tabs.Where(one => one.Object.Get<TabLook>()!.IsOpen));
        }
    }

    /// <summary>The mouse hasn't moved, but the card that it clicked last has only been scrolled away.</summary>
    [Fact]
    public void A_card_that_is_scrolled_under_the_resting_mouse_takes_its_click()
    {
        menu.Press("Shop", "chest.medium");
        var mouse = Show.Devices.MousePosition;
        menu.Tap(Key.Escape);
        menu.Wait(0.5);

        menu.Press("chest.large");
        // An unchanged position proves that the card came to the mouse; had the mouse moved to the
        // card, the case in question wouldn't have been tested.
        Assert.Equal(mouse, Show.Devices.MousePosition);
        Assert.IsType<BuyChestPopupWindow>(menu.Top);
    }

    [Fact]
    public void What_was_bought_flies_to_its_counter_when_it_is_collected()
    {
        var counter = menu.All<CurrencyAmountView>().Single(view => view.CurrencyType == CurrencyType.HeroTokens).Counter.Label;
        var before = Amount(CurrencyType.HeroTokens);
        menu.Press("Shop", "tokens.s", "Buy");

        Collect();

        // Straight after collecting, one swarm is in flight and the label must still show the old
        // number. Three seconds later label and balance both stand 50 higher.
        Assert.Equal(($"{before}", 1), (counter.Text, menu.All<CurrencyParticleView>().Count));
        menu.Wait(3);
        Assert.Equal(($"{before + 50}", before + 50), (counter.Text, Amount(CurrencyType.HeroTokens)));
    }

    /// <summary>Makes this the day's only offer, of ten pieces.</summary>
    private DailyOfferSaveData Offer(DailyOfferSaveData offer)
    {
        // Id, amount and state are overwritten whatever the caller passed, so callers give just
        // the price and the goods. They call this before opening the shop.
        offer.productId = "offer";
        offer.amount = 10;
        offer.enabled = true;
        menu.Player.ShopDailyOffers = [offer];
        return offer;
    }

    private void Collect()
    {
        // The block is repeated until it returns true, so the number of reward screens needn't be
        // known. Escape is pressed before the check, so at least one press is sent; call this only
        // while something lies over the shop.
        menu.Visit.Wait(() =>
        {
            menu.Tap(Key.Escape);
            return menu.Top is ShopScreen;
        });
        menu.Wait(0.2);
    }

    private List<string> Events(string name) => menu.Visit.Events(name).ConvertAll(line => line.Describe());

    private long Amount(CurrencyType type) => menu.Player.GetCurrencyAmount(type);
}
