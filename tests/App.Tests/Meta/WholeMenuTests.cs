/*
 * Tests the menu as a whole, with random presses, repeated matches and jumps of the clock in both
 * directions. In the random test OpenLedger copies the balances and listens to the signals for
 * gains and spendings, Act does one step, and the loop then compares the ledger with the save. The
 * clock tests begin with SpentEvening, move the time with Leave, either in the open menu or across
 * a restart, and check that no countdown got stuck. The ledger and the lists belong to the
 * instance, which xUnit creates anew for each case.
 */
using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Meta;

/// <summary>The menu as one thing: whatever is pressed, in whatever order, nothing is paid twice, lost or left behind.</summary>
public sealed class WholeMenuTests
{
    /// <summary>
    /// Energy has to stay last: Act leaves it out by position, with Next(3) for gifts and bills and
    /// with [..^1] after a restart.
    /// </summary>
    private static readonly CurrencyType[] currencies
        = [CurrencyType.Coins, CurrencyType.Gems, CurrencyType.HeroTokens, CurrencyType.Energy];

    /// <summary>
    /// What each balance should be according to the signals alone, so a change without a signal, or
    /// one signalled twice, makes it differ from the save.
    /// </summary>
    private readonly Dictionary<CurrencyType, long> ledger = [];
    /// <summary>
    /// What Act did, in order; the last eight entries go into the message of a failure.
    /// </summary>
    private readonly List<string> trail = [];

    /// <summary>The daily offers and the chests of map and road that have paid.</summary>
    private readonly List<object> claims = [];

    /// <summary>What currency was spent on.</summary>
    private readonly HashSet<AnalyticsTarget> targets = [];

    [Theory]
    [InlineData(1, 1)]
    [InlineData(4, 2)]
    [InlineData(8, 3)]
    public void A_thousand_random_presses_over_many_days_keep_the_books(int tier, int seed)
    {
        using var menu = new MenuVisit(tier);
        // The fixed seed repeats the same rolls, so a failure can be followed again.
        var dice = new Random(seed);
        OpenLedger(menu);
        for (var step = 0; step < 1000; step++)
        {
            Act(menu, dice);
            var where = $"after {string.Join(", ", trail.TakeLast(8))}";
            Assert.True(menu.Visit.Errors.Count == 0, $"{menu.Visit.Errors.FirstOrDefault()} {where}");
            Assert.True(currencies.All(type => ledger[type] >= 0 && ledger[type] == menu.Player.GetCurrencyAmount(type)), where);
            Assert.True(WornItems(menu.Player).All(menu.Player.Items.ContainsKey), $"A worn item is gone {where}");
            Assert.True(claims.Distinct().Count() == claims.Count, $"{claims.LastOrDefault()} paid twice {where}");
            // Ten times in a run, after steps 99, 199 and so on, the way back to the bare menu
            // must be open.
            if (step % 100 == 99)
                GoHome(menu, where);
        }
        // A run whose presses hit nothing useful would pass all checks above. Beyond tier 1 it
        // must therefore have both claimed and bought something.
        Assert.True(tier == 1 || claims.Count > 0 && targets.Count > 0, "Nothing was claimed or bought.");
    }

    [Fact]
    public void Three_matches_leave_as_many_listeners_and_timers_as_one()
    {
        using var menu = new MenuVisit();
        var counts = new List<(int Listeners, int Timers, int Routines)>();
        // The first round is the yardstick: what is created once and kept is already in its
        // counts, so just growth from match to match makes the later ones differ.
        for (var round = 0; round < 3; round++)
        {
            menu.Press("Play", "Play");
            // Waits for the hero, so that the match is fully set up before it is left.
            menu.Visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroComponent is not null);
            Visit.Get<ExitGameSignal>().Dispatch(new ExitGameSignalData(SceneName.MainScene));
            menu.Visit.Wait(() => SceneManagerHelper.IsSceneActive(SceneName.MainScene) && Visit.TopWindow is null);
            menu.Wait(2);
            // Commands bound to a signal are counted too, since they can pile up just as listeners
            // can.
            var listeners = PerShow<ContextTree>.Current.SharedSignals.Sum(signal => signal.ListenerCount + signal.Commands.Count);
            counts.Add((listeners, Show.Routines.Hosts.Count(host => host is KelTimer), Show.Routines.Hosts.Count()));
        }
        // If no timer were found at all, equal counts would prove nothing about timers.
        Assert.True(counts[0].Timers > 0);
        Assert.Single(counts.Distinct());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_week_there_is_one_new_set_of_everything_and_the_energy_has_come_back(bool isAway)
    {
        using var menu = SpentEvening();
        var tickets = menu.Player.CurrentBattlePassTokens;

        Leave(menu, TimeSpan.FromDays(7), isAway);

        // A week would refill far more than 50, so this also shows that the refill stops at the
        // limit.
        Assert.Equal(50, menu.Player.GetCurrencyAmount(CurrencyType.Energy));
        Assert.Equal((6, 6), (menu.Player.ShopDailyOffers!.Count(offer => offer.enabled), menu.Player.Quests.Count));
        // Nearly the full 24 hours must be left: the new day counts from the return and isn't made
        // up of the days missed.
        Assert.InRange(menu.Get<DailyOfferModel>().DailyDealsTimer!.TimeLeft, 23.9 * 3600, 24 * 3600);
        // The evening lies on the second of a month, so a week later the same pass still runs and
        // keeps its tokens.
        Assert.Equal((tickets, true), (menu.Player.CurrentBattlePassTokens, menu.Get<EnergyModel>().IsEnergyAdEnabled));
    }

    [Fact]
    public void The_energy_of_a_match_comes_back_in_a_night_that_the_computer_sleeps_through()
    {
        using var menu = new MenuVisit(tier: 4);
        var player = menu.Player;
        player.SetCurrencyAmount(CurrencyType.Energy, 50);
        menu.Press("Play", "Play");
        menu.Visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroComponent is not null);
        // Makes sure that the match did cost energy; otherwise the 50 at the end would prove
        // nothing.
        Assert.True(player.GetCurrencyAmount(CurrencyType.Energy) < 50);

        // The clock jumps nine hours in the middle of the match, so the refill has to be made up
        // from the time and not from ticks.
        menu.Pass(TimeSpan.FromHours(9));
        Visit.Get<ExitGameSignal>().Dispatch(new ExitGameSignalData(SceneName.MainScene));
        menu.Visit.Wait(() => SceneManagerHelper.IsSceneActive(SceneName.MainScene) && Visit.TopWindow is null);

        Assert.Equal(50, player.GetCurrencyAmount(CurrencyType.Energy));
    }

    /// <summary>Forty days back lie in another month.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clock_set_back_takes_nothing_and_stops_nothing_and_the_pass_goes_on_when_it_is_right_again(bool isAway)
    {
        using var menu = SpentEvening();
        var before = Holdings();
        var pass = (menu.Player.CurrentBattlePassTokens, menu.Player.CurrentBattlePassEndDate);

        Leave(menu, TimeSpan.FromDays(-40), isAway);
        Assert.Equal(before, Holdings());
        AssertEverythingComesInTime(menu);

        // Tokens and end date are compared once the clock is right again; in between, only the
        // tokens are, as part of the holdings.
        Leave(menu, TimeSpan.FromDays(40), isAway);
        Assert.Equal(pass, (menu.Player.CurrentBattlePassTokens, menu.Player.CurrentBattlePassEndDate));

        // The balances are joined into a text because a sequence inside the tuple would be
        // compared by reference. The boxed tuples themselves compare by value.
        object Holdings() => (
            string.Join(' ', currencies.Select(menu.Player.GetCurrencyAmount)), menu.Player.ShopDailyOffers!.Count(offer => offer.enabled),
            menu.Player.Quests.Count, menu.Player.CurrentBattlePassTokens, menu.Get<EnergyModel>().IsEnergyAdEnabled);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_evening_with_the_clock_a_year_ahead_stops_nothing_afterwards(bool isAway)
    {
        using var menu = SpentEvening();
        Leave(menu, TimeSpan.FromDays(365), isAway);
        // Advert and refill are started while the clock is a year ahead, so their ends lie a year
        // too late once it is set back.
        menu.Get<EnergyModel>().AddEnergyFromAd();
        menu.Player.SetCurrencyAmount(CurrencyType.Energy, 0);
        menu.Get<EnergyModel>().SetupRefillTimer();

        Leave(menu, TimeSpan.FromDays(-365), isAway);

        AssertEverythingComesInTime(menu);
    }

    /// <summary>No countdown is longer than its own period.</summary>
    private static void AssertEverythingComesInTime(MenuVisit menu)
    {
        var (energy, quests) = (menu.Get<EnergyModel>(), menu.Get<QuestsModel>());
        var offers = menu.Get<GameModePickerModel>().GameModesInRotation.Values.Select(slot => slot.Setup!.Value.ExpirationTimestamp);
        // The lower bound of 0 matters as well: a countdown that has run out without starting anew
        // fails like one that is too long.
        Assert.InRange(energy.EnergyRefillTimer!.TimeLeft, 0, 3 * 60);
        Assert.InRange(energy.DailyEnergyAdTimer!.TimeLeft, 0, 3600);
        Assert.InRange(quests.GetRefillTimer(QuestsListId.Quests6hList)!.TimeLeft, 0, 6 * 3600);
        Assert.InRange(quests.GetRefillTimer(QuestsListId.QuestsDailyList)!.TimeLeft, 0, 24 * 3600);
        Assert.InRange(menu.Get<DailyOfferModel>().DailyDealsTimer!.TimeLeft, 0, 24 * 3600);
        Assert.InRange(menu.Get<BattlePassModel>().BattlePassTimer!.TimeLeft, 0, 31 * 24 * 3600);
        // An offer without an expiry fails here too, because Value throws on null.
        Assert.All(offers, end => Assert.InRange((end - ServerTime.Now)!.Value.TotalHours, 0, 8));
    }

    /// <summary>On the second day of a month: no energy, no quest and no offer is left, and the energy advert is watched.</summary>
    private static MenuVisit SpentEvening()
    {
        var menu = new MenuVisit(tier: 4);
        // Goes one day past the end of the running pass, so that a new pass has begun. The tokens
        // are added after that and so belong to the pass that the tests watch.
        menu.Restart(away: menu.Player.CurrentBattlePassEndDate.AddDays(1) - ServerTime.Now);
        menu.Get<BattlePassModel>().AddBattlePassTokens(50);
        menu.Get<EnergyModel>().AddEnergyFromAd();
        menu.Player.SetCurrencyAmount(CurrencyType.Energy, 0);
        // The balance was written straight into the save, so the refill countdown is set up by a
        // call of its own.
        menu.Get<EnergyModel>().SetupRefillTimer();
        menu.Player.ShopDailyOffers!.ForEach(menu.Player.DisableDailyOffer);
        menu.Get<QuestsModel>().RemoveAllQuests();
        return menu;
    }

    /// <summary>
    /// A negative time sets the clock back. With isAway the program is closed meanwhile; otherwise
    /// the open menu has to notice the jump itself.
    /// </summary>
    private static void Leave(MenuVisit menu, TimeSpan time, bool isAway)
    {
        if (isAway)
            menu.Restart(time);
        else
            menu.Pass(time);
    }

    private void Act(MenuVisit menu, Random dice)
    {
        // Out of 200 rolls, 1 restarts, 4 move the clock, 5 give, 2 take, and the other 188 press
        // something.
        var roll = dice.Next(200);
        if (roll == 0)
        {
            trail.Add("a restart");
            menu.Restart(TimeSpan.FromHours(dice.Next(200)));
            // Energy is left out because it refills during the time away.
            Assert.All(currencies[..^1], type => Assert.Equal(ledger[type], menu.Player.GetCurrencyAmount(type)));
            // The balances are copied again to take in that energy, and the listeners are added to
            // the signals of the restarted menu.
            OpenLedger(menu);
        }
        else if (roll < 5)
        {
            trail.Add("time");
            // From 10 hours back to 69 hours ahead, so the clock now and then runs backwards.
            menu.Pass(TimeSpan.FromHours(dice.Next(-10, 70)));
        }
        else if (roll < 10)
        {
            trail.Add("a gift");
            menu.Get<EconomyModel>().AddCurrency(300, currencies[dice.Next(3)], AnalyticsSource.None);
        }
        else if (roll < 12)
        {
            trail.Add("a bill");
            var type = currencies[dice.Next(3)];
            // Takes the whole balance, so the next presses meet an empty purse. The target None
            // keeps this bill out of the list of real purchases.
            menu.Get<EconomyModel>().TryRemove(ledger[type], type, AnalyticsTarget.None);
        }
        else
        {
            PressAnything(menu, dice);
        }
    }

    /// <summary>Presses whatever does not leave the menu. Some presses are double clicks; the next may meet a closing window.</summary>
    private void PressAnything(MenuVisit menu, Random dice)
    {
        // Leaves out the buttons that would start a match or close the game, and those that can't
        // be seen.
        var buttons = menu.All<KelButton>()
            .Where(button => button is not (PlayButton or QuitAppButton or CloseAppButton) && FocusSearch.Now.IsInSight(button)).ToList();
        if (buttons.Count > 0)
        {
            var button = buttons[dice.Next(buttons.Count)];
            trail.Add(button.Object.Name);
            // The place is taken before the first tap, so the second one hits the same spot even
            // if the button has moved or its window is closing.
            var place = button.Rect.ScreenArea.Center;
            menu.Visit.Tap(place);
            if (dice.Next(4) == 0 && button is not ShowMapButton)
                menu.Visit.Tap(place);
        }
        else
        {
            // With no button in sight, a tap in the middle stands for a player who taps to go on.
            menu.Visit.Tap(Show.Canvases.ScreenSize / 2);
        }
        // One wait in three is so short that the next press can fall into a running animation.
        menu.Wait(dice.Next(3) == 0 ? 0.05 : 0.3);
    }

    private static void GoHome(MenuVisit menu, string where)
    {
        // Checks before it presses, so a menu that is already home gets no input. 200 tries of 0.3
        // seconds allow about a minute.
        for (var tries = 0; !IsHome(menu); tries++)
        {
            Assert.True(tries < 200, $"No way home from {menu.Top} {where}");
            menu.Tap(Key.PadEast);
            menu.Wait(0.3);
        }
    }

    /// <summary>
    /// Without a window the map button must also be reachable, so a menu whose map button is
    /// blocked doesn't count as home.
    /// </summary>
    private static bool IsHome(MenuVisit menu) => menu.Top is null && menu.All<ShowMapButton>().Any(FocusSearch.Now.CanReach);

    /// <summary>
    /// Gives the ids of worn weapons and armour, which the caller looks up as keys in the player's
    /// items; empty slots have no item to look up and are dropped.
    /// </summary>
    private static IEnumerable<int> WornItems(PlayerSaveModel player) => player.GetAllUnlockedHeroesIds()
        .Select(hero => player.GetHeroSave(hero)!)
        .SelectMany(hero => (int[])[hero.WeaponItem, hero.ArmorItem])
        .Where(item => item != HeroSaveData.EmptySlot);

    private void OpenLedger(MenuVisit menu)
    {
        // The balances are set before the listeners are added, as these adjust entries that must
        // already exist.
        foreach (var type in currencies)
            ledger[type] = menu.Player.GetCurrencyAmount(type);
        menu.Get<CurrencyReceivedSignal>().AddListener((type, amount, _) => ledger[type] += amount);
        menu.Get<CurrencySpentSignal>().AddListener((type, amount, target) =>
        {
            ledger[type] -= amount;
            if (target != AnalyticsTarget.None)
                targets.Add(target);
        });
        menu.Get<ShopDailyDealClaimedSignal>().AddListener(claims.Add);
        menu.Get<OnChestSavedSignal>().AddListener((_, place) =>
        {
            // Chests from other sources aren't entered as claims, so a repeat among them isn't
            // judged. The list is kept over a restart, so a chest that pays before and after it is
            // found as well.
            if (place.Source is ChestSource.Map or ChestSource.TrophyRoad)
                claims.Add(place);
        });
    }
}
