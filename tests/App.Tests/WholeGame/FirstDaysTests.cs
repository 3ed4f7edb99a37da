using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Bench;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.WholeGame;

/// <summary>The short form of the benchmark `fortnight`, on a fixed seed and calendar.</summary>
public sealed class FirstDaysTests
{
    [Fact]
    public void A_new_player_learns_the_game_and_finds_his_progress_again_on_the_next_day()
    {
        using var career = new Career(seed: 1);

        var first = career.PlayDay(matches: 1);
        var second = career.PlayDay(matches: 1);

        Assert.Empty(career.Errors);
        Assert.Contains($"{NpcId.TrollBoss}", first.News);
        Assert.True(second.MainLevel >= first.MainLevel && first.MainLevel >= 2);

        // Seven in ten of two matches is one. The tutorial brings 20 trophies, a win 10, a loss 2.
        Assert.InRange(career.Won, 0, 1);
        Assert.Equal(20 + 10 * career.Won + 2 * (career.Played - career.Won), second.Trophies);
    }

    [Fact]
    public void Before_its_match_the_robot_collects_spends_dresses_and_gets_energy()
    {
        using var visit = Visit.OfNewPlayer(new MemoryDisk(), "--robot", "--tier", "5");
        Show.Chance.Restart(1);
        visit.Wait(() => SceneManagerHelper.IsSceneActive(SceneName.MainScene));
        var (player, items) = (Visit.Get<PlayerSaveModel>(), Visit.Get<EquipmentModel>());
        var level = player.GetHeroLevel(HeroId.Hunter);
        var finished = player.Quests.Values.First(quest => quest.IsCompleted);
        player.SetCurrencyAmount(CurrencyType.Energy, 0);
        for (var i = 0; i < ItemMergeModel.ItemsInMerge; i++)
            items.CreateNewItem(Rarity.Epic, EquipmentType.Armor, HeroId.Hunter, AnalyticsSource.Gameplay);
        foreach (var quest in player.Quests.Values)
            quest.HeroId = HeroId.None;

        WaitForMatch(visit);

        Assert.Empty(visit.Errors);
        Assert.DoesNotContain(finished, player.Quests.Values);
        Assert.True(player.IsChestOpened(new(ChestSource.Map, 1, 1)));
        Assert.True(player.IsChestOpened(new(ChestSource.BattlePass, ChestSaveInfo.GetBattlePassSourceIndex(false), 2)));
        Assert.All(player.ShopDailyOffers!.Where(offer => offer.price == 0), offer => Assert.False(offer.enabled));
        Assert.True(player.GetHeroLevel(HeroId.Hunter) > level);
        Assert.Equal(Rarity.Mythic, player.Items[items.GetEquippedItem(HeroId.Hunter, EquipmentType.Armor)].Rarity);
    }

    [Theory]
    [InlineData("advert")]
    [InlineData("store")]
    [InlineData("server")]
    [InlineData("remote")]
    public void A_failing_service_does_not_keep_the_robot_from_its_match(string service)
    {
        using var visit = Visit.OfNewPlayer(new MemoryDisk(), "--robot", "--tier", "2", "--fail", service);

        WaitForMatch(visit);

        Assert.DoesNotContain(visit.Errors, error => error.Contains("stuck"));
    }

    [Fact]
    public void A_button_that_refuses_is_an_error_line_and_the_round_goes_on()
    {
        using var visit = Visit.OfNewPlayer(new MemoryDisk(), "--robot", "--tier", "2");
        visit.Wait(() => Show.Scenes.Find<ShowShopButton>() is not null);
        Show.Scenes.Find<ShowShopButton>()!.State = ButtonState.Inactive;

        WaitForMatch(visit);

        Assert.Contains(visit.Errors, error => error.Contains("stuck") && error.Contains(nameof(ShowShopButton)));
    }

    private static void WaitForMatch(Visit visit)
    {
        for (var seconds = 0; seconds < 600 && !KelSimulation.GameExist; seconds++)
            visit.Wait(1);
        Assert.True(KelSimulation.GameExist, string.Join('\n', visit.Errors));
    }
}
