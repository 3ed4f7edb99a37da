using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Tests.Tutorial.Newcomer;

namespace Cairnfall.App.Tests.Tutorial;

/// From a new save to the last lesson through the real screens, by willing and by contrary players.
public sealed class WholeTutorialTests
{
    private static readonly string[] firstLessons =
        ["Chest", "Collect", "Continue", "Heroes", "Hunter", "Upgrade", "Great", "Back", "Play", "Play"];
    private static readonly string[] wearing = ["WeaponSlot", "Item 1", "Wear"];

    /// The worn item's card is clicked by its slot.
    private static readonly string[] merging =
    [
        "WeaponSlot", "Item 1", "WeaponSlot", "AddToMerge", "Item 3", "AddToMerge", "Item 2", "AddToMerge", "Merge", "Great", "CloseMerge",
    ];

    private static readonly Key[] keys =
    [
        Key.Enter, Key.Space, Key.Escape, Key.Left, Key.Right, Key.Up, Key.Down, Key.Q, Key.E, Key.PadSouth, Key.PadEast, Key.PadStart,
        Key.PadLeft, Key.PadDown, Key.PadShoulderRight,
    ];

    [Theory]
    [InlineData(Hands.KeysAndMouse)]
    [InlineData(Hands.Keys)]
    [InlineData(Hands.Pad)]
    public void A_new_save_reaches_the_last_step(Hands hands)
    {
        using var player = new Newcomer(hands);
        Assert.Equal((TutorialStep.None, 0, 0), (Player.TutorialStep, Player.CurrentStage, Player.GetCurrencyAmount(CurrencyType.Energy)));
        new Pupil(player.Visit, hands).PlayFirstMatch();
        player.LeaveMatch();
        Assert.False(SceneManagerHelper.IsSceneLoaded(SceneName.MainScene));
        player.Play(isWin: true);
        GoThroughMenuLessons(player, player.FollowLessons);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Random_clicks_and_keys_reach_nothing_but_what_a_lesson_offers(int seed)
    {
        var dice = new Random(seed);
        using var player = AfterTwoMatches();
        GoThroughMenuLessons(player, () =>
        {
            player.Visit.Wait(() => IsInLesson);
            for (var presses = 0; IsInLesson; presses++)
            {
                Assert.True(presses < 5000, $"The lesson does not end: {string.Join(", ", player.Clicked)}");
                PressAnything(player.Visit, dice);
            }
        });
    }

    [Fact]
    public void Lost_matches_are_played_again_and_nothing_is_stored_meanwhile()
    {
        using var player = new Newcomer();
        player.Play(isWin: false);
        Assert.Equal((TutorialStep.None, true, false), (Player.TutorialStep, Player.IsSaveLocked, IsInLesson));
        Assert.True(SceneManagerHelper.IsSceneActive(SceneName.MainScene));
        player.PressFirst();
        player.PressFirst();
        Assert.Equal(0, StageOfMatch(player));
        player.Play(isWin: true);

        player.Play(isWin: false);
        Assert.Equal((TutorialStep.FirstGameCompleted, 1), (Player.TutorialStep, StageOfMatch(player)));
        player.Play(isWin: true);

        player.FollowLessons();
        player.Play(isWin: false);
        player.FollowLessons();
        Assert.Equal([.. firstLessons, "Play", "Play"], player.Clicked);
        Assert.Equal(2, StageOfMatch(player));
        player.Play(isWin: true);
        Assert.Equal((TutorialStep.FirstTutorialCompleted, false), (Player.TutorialStep, Player.IsSaveLocked));
    }

    [Fact]
    public void A_game_that_is_killed_after_every_press_goes_on_and_pays_nothing_twice()
    {
        using var player = new Newcomer();
        foreach (var stage in (int[])[0, 1])
        {
            player.KillAndRestart();
            Assert.Equal(stage, StageOfMatch(player));
            player.EndMatch(isWin: true);
        }
        player.KillAndRestart();
        FollowWithKills(player);
        player.KillAndRestart();
        player.FollowLessons();
        player.EndMatch(isWin: true, orbs: 3);
        player.KillAndRestart();
        FollowWithKills(player);
        player.KillAndRestart();
        FollowWithKills(player);
        player.KillAndRestart();
        AssertFinished(matchesWon: 3);
    }

    [Fact]
    public void Keys_pressed_during_the_boot_do_not_get_ahead_of_the_lesson()
    {
        using var player = AfterTwoMatches();
        player.KillAndRestart(isImpatient: true);
        player.FollowLessons();
        Assert.Equal(firstLessons, player.Clicked);
    }

    private static Newcomer AfterTwoMatches()
    {
        var player = new Newcomer();
        player.Play(isWin: true);
        player.Play(isWin: true);
        return player;
    }

    /// One item is found in the third match, two more in the fourth.
    private static void GoThroughMenuLessons(Newcomer player, Action followLessons)
    {
        followLessons();
        Assert.Equal(firstLessons, player.Clicked);
        player.Play(isWin: true, orbs: 1);
        Assert.Equal((TutorialStep.FirstTutorialCompleted, false), (Player.TutorialStep, Player.IsSaveLocked));

        player.Clicked.Clear();
        player.GoHome();
        followLessons();
        Assert.Equal(wearing, player.Clicked);
        Assert.Equal((TutorialStep.SecondTutorialCompleted, false), (Player.TutorialStep, Player.IsSaveLocked));

        player.Clicked.Clear();
        player.GoHome();
        player.PressFirst();
        player.PressFirst();
        player.Play(isWin: true, orbs: 2);
        player.GoHome();
        followLessons();
        Assert.Equal(merging, player.Clicked);
        player.Visit.Wait(0.2);
        AssertFinished(matchesWon: 4);
    }

    /// Kills the game after one press, then after two, and so on; a part that was stored starts the count anew.
    private static void FollowWithKills(Newcomer player)
    {
        for (var presses = 1; presses < 30; presses++)
        {
            var step = Player.TutorialStep;
            player.Visit.Wait(() => IsInLesson);
            for (var i = 0; i < presses && Player.TutorialStep == step; i++)
            {
                Assert.True(Player.IsSaveLocked);
                if (!player.Follow())
                    return;
            }
            if (Player.TutorialStep != step)
                presses = 0;
            player.KillAndRestart();
        }
        Assert.Fail("The lessons do not end.");
    }

    private static void AssertFinished(int matchesWon)
    {
        Assert.Equal((TutorialStep.ThirdTutorialCompleted, matchesWon), (Player.TutorialStep, Player.CurrentStage));
        Assert.Equal((false, null, true), (Player.IsSaveLocked, Framed, Show.Pointers.Enabled));
        Assert.Null(Show.Scenes.Find<TutorialContextView>());
        Assert.Equal((1, Rarity.Uncommon), Player.Items.Select(item => (item.Key, item.Value.Rarity)).Single());

        // One first chest and one upgrade.
        var hunter = Player.GetHeroSave(HeroId.Hunter)!;
        var price = Visit.Get<HeroCardsProgressionConfig>().GetProgressionData(Visit.Get<HeroModel>().GetHeroRarity(HeroId.Hunter), 1, 0);
        Assert.Equal((2, 8 - price.NeededCardsToNextLevel, 1), (hunter.HeroLevel, hunter.CollectedHeroCards, hunter.WeaponItem));
        Assert.Equal(20 - price.NeededTokensToNextLevel, Player.GetCurrencyAmount(CurrencyType.HeroTokens));
        Assert.Equal(20 + (matchesWon - 3) * Visit.Get<TrophiesModel>().RegularTier.trophiesPerWin, Player.Trophies);
    }

    private static int StageOfMatch(Newcomer player)
    {
        player.Visit.Wait(() => IsInMatch);
        return KelSimulation.Frame!.RuntimeConfig.GameStage;
    }

    /// One click or key a frame. The quit question is only ever answered with Stay.
    private static void PressAnything(Visit visit, Random dice)
    {
        var buttons = Show.Scenes.FindAll<KelButton>();
        var key = Visit.TopWindow is QuitGameWindow ? Key.Escape : dice.Next(3) == 0 ? keys[dice.Next(keys.Length)] : Key.MouseLeft;
        if (key == Key.MouseLeft)
        {
            var area = buttons[dice.Next(buttons.Count)].Rect.ScreenArea;
            var point = area.At(new Vector2(dice.NextSingle(), dice.NextSingle()));
            Show.Devices.MousePosition = Vector2.Clamp(point, Vector2.One, Show.Canvases.ScreenSize - Vector2.One);
        }
        Show.Devices.Press(key);
        visit.Wait(0.05);
        Show.Devices.Release(key);
        visit.Wait(0.05);
    }
}
