/*
 * Checks that the counters in the top bar follow the balance in the right way: they wait for the
 * flying pieces, count upwards and end at the true amount. Most tests change a currency through
 * EconomyModel, let the menu run for short stretches and compare the label's text with the
 * balance. The lengths of these waits matter, as they choose a moment before, during or after the
 * count. The rest covers the energy window and what a restart keeps.
 */
using System.Numerics;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tests.Meta;

public sealed class TopBarTests : IDisposable
{
    private readonly MenuVisit menu = new();

    public void Dispose() => menu.Dispose();

    private EconomyModel Economy => menu.Get<EconomyModel>();
    private CurrencyAmountView Coins => menu.All<CurrencyAmountView>().Single(view => view.CurrencyType == CurrencyType.Coins);
    /// <summary>
    /// Reads the label, not the balance, and fails if the text is anything but a number.
    /// </summary>
    private long Shown => long.Parse(Coins.Counter.Label.Text);

    [Fact]
    public void The_number_waits_for_the_flying_coins_and_then_counts_up()
    {
        var before = Shown;
        Economy.AddCurrency(500, CurrencyType.Coins, AnalyticsSource.Map, new Vector2(900, 300));
        menu.Wait(0.5);
        // After half a second all 20 coins are under way and the number hasn't moved. At one
        // second it must lie strictly between the old and the new amount, and at 1.7 seconds it
        // must have arrived.
        Assert.Equal((before, 20), (Shown, Coins.Particles!.ParticlesAmount));

        menu.Wait(0.5);
        Assert.InRange(Shown, before + 1, before + 499);
        menu.Wait(0.7);
        Assert.Equal(before + 500, Shown);
    }

    /// <summary>The coins are credited when the match ends, and fly when the map has its pictures.</summary>
    [Fact]
    public void The_coins_of_a_won_match_are_only_counted_upwards()
    {
        var before = Shown;
        // No starting point is given, so the credit alone shows nothing; the signal below sets off
        // the flight, with the coins noted in RewardsData.
        Economy.AddCurrency(66, CurrencyType.Coins, AnalyticsSource.Gameplay);
        menu.Get<LocalPlayerSaveModel>().RewardsData = new RewardsData(12, 66, []);
        menu.Get<ForceShowMapScreenTrophiesAnimSignal>().Dispatch();
        var shown = new List<long>();
        // 60 samples at steps of 0.05 cover three seconds closely enough to catch a brief fall or
        // jump in the number.
        for (var i = 0; i < 60; i++)
        {
            menu.Wait(0.05);
            shown.Add(Shown);
        }
        Assert.Equal((before, before + 66), (shown[0], shown[^1]));
        // A list equal to its sorted self never falls; repeated values are allowed.
        Assert.Equal(shown.Order(), shown);
    }

    /// <summary>
    /// One coin is the smallest swarm. In the other case 30 are spent after 0.3 seconds, while 500
    /// are still flying, so the counter must end 470 higher, not 500.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(500, 30)]
    public void The_number_ends_at_the_balance_also_after_a_spending_in_mid_flight(int gained, int spent)
    {
        Economy.AddCurrency(gained, CurrencyType.Coins, AnalyticsSource.Map, new Vector2(900, 300));
        menu.Wait(0.3);
        if (spent > 0)
            Economy.TryRemove(spent, CurrencyType.Coins, AnalyticsTarget.ItemMerge);
        menu.Wait(2);

        Assert.Equal(Economy.GetCurrencyAmount(CurrencyType.Coins), Shown);
    }

    [Fact]
    public void Two_swarms_of_hero_tokens_are_counted_upwards_only_and_go_back_to_their_pool()
    {
        var label = menu.All<CurrencyAmountView>().Single(view => view.CurrencyType == CurrencyType.HeroTokens).Counter.Label;
        var before = long.Parse(label.Text);
        // Both swarms start in the same moment, so the first to land must not already count the
        // second, nor the second set the number back.
        Economy.AddCurrency(40, CurrencyType.HeroTokens, AnalyticsSource.Map, new Vector2(200, 100));
        Economy.AddCurrency(60, CurrencyType.HeroTokens, AnalyticsSource.Map, new Vector2(200, 100));
        var shown = new List<long>();

        for (var i = 0; i < 60; i++)
        {
            menu.Wait(0.05);
            shown.Add(long.Parse(label.Text));
        }

        Assert.Equal(shown.Order(), shown);
        Assert.Equal((before, before + 100), (shown[0], shown[^1]));
        Assert.Empty(menu.All<CurrencyParticleView>());
    }

    [Theory]
    [InlineData(Hands.Mouse)]
    [InlineData(Hands.Gamepad)]
    public void Gems_buy_energy_and_too_few_gems_lead_to_their_tab(Hands hands)
    {
        menu.Hands = hands;
        // A refill costs 20 gems: 39 pay for one and leave 19, one too few for the next.
        menu.Player.SetCurrencyAmount(CurrencyType.Gems, 39);
        var tabs = new List<ShopTabCategory>();
        menu.Get<ShowShopWithTabCategorySignal>().AddListener(tabs.Add);

        menu.Press("Energy", "EnergyForGems");
        Assert.Equal((null, 19), (menu.Top, Economy.GetCurrencyAmount(CurrencyType.Gems)));
        // Bought energy may exceed the limit of 50, unlike energy that refills with time.
        Assert.Equal(["60/50"], menu.Texts(menu.Button("Energy")));

        menu.Press("Energy", "EnergyForGems");
        Assert.Contains("Not quite enough gems", menu.Texts());
        menu.Press("ToTheShop");
        Assert.Equal([ShopTabCategory.Gems], tabs);
        // The energy window must be closed once the shop is asked for, and the refused purchase
        // must have added no energy.
        Assert.False(menu.Get<WindowModel>().TryGetWindow<RefillEnergyWindow>(out _));
        Assert.Equal(60, Economy.GetCurrencyAmount(CurrencyType.Energy));
    }

    [Fact]
    public void After_an_advert_its_card_shows_the_wait_and_the_focus_spends_nothing()
    {
        menu.Get<EnergyModel>().AddEnergyFromAd();
        // The advert comes back after an hour. 60 less 19.99 minutes is 40.01, and the moments
        // that the restart and the press take bring the display down to 39 minutes and some
        // seconds.
        menu.Restart(away: TimeSpan.FromMinutes(19.99));

        menu.Press("Energy");
        Assert.StartsWith("39m ", menu.Button("EnergyForAdvert").Price.Label.Text);
        // The focus rests on the button that costs nothing, so a careless confirmation doesn't
        // spend gems.
        Assert.Equal("Later", menu.Focused);

        menu.Pass(TimeSpan.FromMinutes(40));
        Assert.Equal("FREE", menu.Button("EnergyForAdvert").Price.Label.Text);
    }

    [Fact]
    public void A_restart_keeps_the_prepared_save_and_grants_the_energy_of_the_time_away()
    {
        // Empties the purse, so that a restart which prepared the save anew would show up as coins
        // that are back.
        Economy.TryRemove(Shown, CurrencyType.Coins, AnalyticsTarget.ShopChest);

        menu.Restart(away: TimeSpan.FromMinutes(10));

        Assert.Equal((150, 0, 38), (menu.Player.Trophies, Shown, Economy.GetCurrencyAmount(CurrencyType.Energy)));
    }
}
