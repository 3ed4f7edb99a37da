using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Meta;

public sealed class ChestOpeningTests
{
    [Theory]
    [InlineData(Hands.Keyboard)]
    [InlineData(Hands.Mouse)]
    public void A_chest_on_the_map_is_opened_hurried_and_collected(Hands hands)
    {
        using var menu = new MenuVisit(tier: 4, hands);
        var opened = Listen(menu);
        menu.Press("Play");
        var chest = menu.All<ClaimChestButtonView>().Last(one => one.ChestState == ChestState.Closed);

        menu.Press(chest);
        Assert.Equal(["Proceed"], menu.Reachable());
        HurryAndCollect(menu, Assert.Single(opened));

        Assert.IsType<MapScreen>(menu.Top);
        Assert.Equal(ChestState.Opened, chest.ChestState);
        Assert.Single(opened);
    }

    /// <summary>Only a tap that can still be the second half of a double click is ignored.</summary>
    [Theory]
    [InlineData(Hands.Mouse, Key.MouseLeft)]
    [InlineData(Hands.Gamepad, Key.PadSouth)]
    public void Whoever_taps_and_taps_has_a_chest_open_within_two_seconds(Hands hands, Key key)
    {
        using var menu = new MenuVisit(tier: 4, hands);
        menu.Get<OpenChestSignal>().Dispatch(menu.Get<MapChestsConfig>().GetChestReward(0, 1));
        menu.Wait(0.05);
        var opening = Assert.IsType<OpenChestWithRewardsScreen>(menu.Top).Animation;

        for (var taps = 0; taps < 20 && opening.CanSkip; taps++)
            menu.Tap(key);

        Assert.False(opening.CanSkip);
    }

    [Fact]
    public void Whoever_stays_after_all_misses_nothing_of_the_opening()
    {
        using var menu = new MenuVisit(tier: 4, Hands.Mouse);
        menu.Get<OpenChestSignal>().Dispatch(menu.Get<MapChestsConfig>().GetChestReward(0, 1));
        menu.Wait(0.05);
        var opening = Assert.IsType<OpenChestWithRewardsScreen>(menu.Top).Animation;
        for (var i = 0; i < 20; i++)
        {
            menu.Get<ShowQuitGameWindowSignal>().Dispatch();
            menu.Get<WindowModel>().Hide<QuitGameWindow>();
        }
        Assert.True(opening.CanSkip);
    }

    [Fact]
    public void A_new_hero_holds_the_opening_until_the_hero_window_is_closed()
    {
        using var menu = new MenuVisit(tier: 4, Hands.Keyboard);
        var (opened, unlocked) = (Listen(menu), new List<HeroId>());
        menu.Get<HeroUnlockedSignal>().AddListener(unlocked.Add);
        menu.Get<TrophiesModel>().AddTrophies(70);
        menu.Press("Play");
        menu.Press(menu.All<ClaimChestButtonView>().Last(one => one.ChestState == ChestState.Closed));
        var screen = Assert.IsType<OpenChestWithRewardsScreen>(menu.Top);

        menu.Wait(30);
        Assert.NotSame(screen, menu.Top);
        Assert.True(screen.Animation.CanSkip);
        menu.Back();
        Assert.Same(screen, menu.Top);
        menu.Wait(20);

        Assert.Equal([HeroId.Wizard], unlocked);
        Assert.False(screen.Animation.CanSkip);
        HurryAndCollect(menu, Assert.Single(opened));
    }

    [Fact]
    public void The_road_opens_one_waiting_chest_after_the_other()
    {
        using var menu = new MenuVisit(tier: 8, Hands.Gamepad);
        var opened = Listen(menu);
        menu.Get<TrophiesModel>().AddTrophies(500);
        menu.Press("Play");

        for (var press = 0; press < 2; press++)
        {
            menu.Press(menu.All<TrophyRoadView>().Single().Object.GetBelow<ClaimChestButtonView>().Single(one => one.Object.Active));
            HurryAndCollect(menu, opened[press]);
        }

        Assert.Equal(2, menu.Player.TrophyRoadClaimedChestIndex);
    }

    /// <summary>The player of tier 4 has reached three tiers of the pass.</summary>
    [Fact]
    public void The_chests_of_the_last_season_follow_each_other_and_end_on_the_pass()
    {
        using var menu = new MenuVisit(tier: 4, Hands.Keyboard);
        menu.Pass(menu.Player.CurrentBattlePassEndDate.AddHours(1) - ServerTime.Now);
        var opened = Listen(menu);
        menu.Press("Pass");
        Assert.IsType<OpenHistoryRewardsScreen>(menu.Top);
        menu.Wait(1);

        Assert.Equal(3, opened.Count);
        foreach (var rewards in opened)
            HurryAndCollect(menu, rewards);

        Assert.IsType<BattlePassScreen>(menu.Top);
    }

    [Fact]
    public void Quitting_among_the_chests_of_the_last_season_loses_nothing_and_pays_nothing_again()
    {
        using var menu = new MenuVisit(tier: 4);
        menu.Pass(menu.Player.CurrentBattlePassEndDate.AddHours(1) - ServerTime.Now);
        var before = menu.Player.GetCurrencyAmount(CurrencyType.Coins);
        menu.Press("Pass");
        menu.Wait(1.5);
        Assert.IsType<OpenChestWithRewardsScreen>(menu.Top);
        var coins = menu.Player.GetCurrencyAmount(CurrencyType.Coins);

        menu.Restart();
        menu.Press("Pass");

        Assert.True(coins > before);
        Assert.IsType<BattlePassScreen>(menu.Top);
        Assert.Equal(coins, menu.Player.GetCurrencyAmount(CurrencyType.Coins));
    }

    private static List<ChestRewardData> Listen(MenuVisit menu)
    {
        var opened = new List<ChestRewardData>();
        menu.Get<OnChestSavedSignal>().AddListener((rewards, _) => opened.Add(rewards));
        return opened;
    }

    /// <summary>Presses on until "Collect" comes; by then every card must lie face up.</summary>
    private static void HurryAndCollect(MenuVisit menu, ChestRewardData rewards)
    {
        var screen = Assert.IsType<OpenChestWithRewardsScreen>(menu.Top);
        for (var presses = 0; screen.Animation.CanSkip; presses++)
        {
            Assert.True(presses < 30, "The opening does not end.");
            menu.Tap(menu.Hands switch { Hands.Mouse => Key.MouseLeft, Hands.Keyboard => Key.Enter, _ => Key.PadSouth });
        }

        menu.Wait(0.1);
        Assert.Equal("Collect", menu.Focused);
        var cards = screen.Object.GetBelow<BaseRewardView>().Where(card => card.Object.ActiveInHierarchy).ToList();
        var heroes = rewards.HeroCards.GroupBy(one => one.HeroId).ToList();
        Assert.Equal(rewards.Currency.Count + heroes.Count + rewards.ItemCards.Count, cards.Count);
        Assert.All(heroes, hero => Assert.Contains(menu.Texts(), text => text.EndsWith($">{hero.Sum(one => one.Amount)}</size>")));
        Assert.DoesNotContain(cards.SelectMany(card => card.Object.GetBelow<Panel>()), one => one.Object is { Name: "Back", Active: true });
        Assert.All(rewards.Currency, currency => Assert.Contains($"{currency.Amount}", menu.Texts()));
        menu.Press("Collect");
    }
}
