using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Meta;

public sealed class MainMenuTests
{
    [Fact]
    public void Shop_and_pass_are_covered_until_the_twentieth_trophy()
    {
        using var menu = new MenuVisit(tier: null, Hands.Keyboard);
        menu.Get<TrophiesModel>().AddTrophies(19);
        Assert.Empty(menu.Reachable().Intersect(["Shop", "Pass", "MoreGems"]));
        menu.Press("ShopCover");
        Assert.Equal(["Opens at 20 trophies"], menu.Texts(menu.All<InfoTextView>().Single()));
        menu.Get<ShowNoCurrencySignal>().Dispatch(CurrencyType.Coins);
        menu.Wait(1);
        Assert.Equal(["Close", "ToTheShopCover"], menu.Reachable().Order());
        menu.Back();

        menu.Get<TrophiesModel>().AddTrophies(1);
        menu.Wait(0.1);

        Assert.Equal(3, menu.Reachable().Intersect(["Shop", "Pass", "MoreGems", "ShopCover", "PassCover"]).Count());
        Assert.Equal("Shop", menu.Focused);
    }

    [Fact]
    public void The_first_tier_starts_where_the_tutorial_ends()
    {
        using var menu = new MenuVisit(tier: 1);

        Assert.Equal((20, 3), (menu.Player.Trophies, menu.Player.CurrentStage));
        Assert.Equal(["Shop"], menu.Reachable().Intersect(["Shop", "ShopCover"]));
        menu.Press("Play");
        Assert.DoesNotContain(menu.All<ClaimChestButtonView>(), chest => chest.ChestState == ChestState.Closed);
    }

    [Fact]
    public void The_keys_start_on_play_and_reach_every_button()
    {
        using var menu = new MenuVisit(hands: Hands.Gamepad);
        Assert.Equal("Play", menu.Focused);

        foreach (var button in menu.All<KelButton>().Where(button => FocusSearch.CanHaveFocus(button) && FocusSearch.Now.CanReach(button)))
            menu.WalkTo(button);
    }

    [Fact]
    public void The_stone_shows_the_current_hero_and_only_the_camera_in_view_draws()
    {
        using var menu = new MenuVisit(hands: Hands.Keyboard);
        var stage = menu.All<MenuHeroRenderView>().Single();
        menu.Get<HeroModel>().SelectHero(HeroId.Warrior);
        menu.Wait(0.1);
        Assert.Equal("Warrior", stage.Container.Children.Single().Name);

        menu.Press("Camp");
        Assert.Equal([CampModel.CAMP_CAMERA_TAG], menu.All<CameraView>().Select(camera => camera.Tag));
        Assert.Equal(["Back"], menu.Reachable());
        Assert.True(SceneManagerHelper.IsSceneActive(SceneName.Camp));

        menu.Back();
        Assert.Equal([stage.Camera], menu.All<CameraView>());
        Assert.True(SceneManagerHelper.IsSceneActive(SceneName.MainScene));
    }

    [Fact]
    public void The_lowest_quality_holds_the_frame_rate_at_30_and_settings_survive_a_restart()
    {
        using var menu = new MenuVisit(hands: Hands.Gamepad);
        var settings = menu.Get<QualitySettingsModel>();
        settings.SetGraphicsQuality(GraphicsQuality.High);
        settings.SetAndUpdateFPSLimit(FPSLimit._60);
        var level = Show.Quality.Level;

        menu.Press("Settings", "Picture quality", "Frame rate");
        Assert.Equal(["On", "On", "On", "30", "LOW"], Values(menu));
        Assert.Equal((31, level), (Show.Clock.FrameCap, Show.Quality.Level));

        menu.Press("Picture quality", "Frame rate", "Music", "Vibration");
        menu.Restart();
        Assert.Equal((61, 1), (Show.Clock.FrameCap, Show.Quality.Level));
        menu.Press("Settings");
        Assert.Equal(["Off", "On", "Off", "60", "MEDIUM"], Values(menu));
        Assert.False(menu.Get<IHaptics>().Enabled);
    }

    [Fact]
    public void Only_a_link_with_an_address_is_shown()
    {
        using var menu = new MenuVisit();
        menu.Get<WebPagesConfig>().helpAddress = "https://example.org/help";

        menu.Press("Settings");

        Assert.Equal(["Help"], menu.Reachable().Intersect(["Help", "Privacy"]));
    }

    [Theory]
    [InlineData(4, true, false, "https://example.org/store", true)]
    [InlineData(4, true, false, "", false)]
    [InlineData(3, true, false, "https://example.org/store", false)]
    [InlineData(4, false, false, "https://example.org/store", false)]
    [InlineData(4, true, true, "https://example.org/store", false)]
    public void A_rating_is_asked_for_only_after_a_win_beyond_the_tutorial_and_if_there_is_a_store(
        int stage, bool isWon, bool isInLesson, string store, bool isAsked)
    {
        using var menu = new MenuVisit();
        menu.Get<RaterConfig>().storeAddress = store;
        menu.Player.CurrentStage = stage;
        menu.Get<LocalPlayerSaveModel>().IsLastGameWon = isWon;
        menu.Get<TutorialModel>().IsCheckpointManagerRunning = isInLesson;

        menu.Get<QuittingGameCompletedSignal>().Dispatch(new ExitGameSignalData(SceneName.MainScene));
        menu.Wait(1);

        Assert.Equal(isAsked, menu.Top is RaterWindow);
    }

    /// <summary>The energy's timer ticks on each of these screens.</summary>
    [Theory]
    [InlineData]
    [InlineData("Shop")]
    [InlineData("Pass")]
    [InlineData("Quests")]
    [InlineData("Energy")]
    [InlineData("Camp")]
    public void A_menu_in_which_nothing_happens_allocates_nothing(params string[] way)
    {
        using var menu = new MenuVisit(hands: Hands.Keyboard);
        menu.Get<EnergyModel>().AddEnergyFromAd();
        menu.Get<EnergyModel>().TryRemoveEnergy(20, AnalyticsTarget.NormalGame);
        menu.Get<EnergyModel>().SetupRefillTimer();
        menu.Press(way);
        menu.Tap(Key.Up);
        menu.Wait(8);

        var before = GC.GetAllocatedBytesForCurrentThread();
        menu.Wait(2);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static IEnumerable<string> Values(MenuVisit menu)
        => ((string[])["Music", "Sounds", "Vibration", "Frame rate", "Picture quality"]).Select(row => menu.Button(row).Look.Caption.Text);
}
