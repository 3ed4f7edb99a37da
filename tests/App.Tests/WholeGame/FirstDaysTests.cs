using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Bench;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.WholeGame;

/// The short form of the benchmark `fortnight`. Seed, calendar and frames are fixed, so every run is the same.
public sealed class FirstDaysTests
{
    [Fact]
    public void A_new_player_learns_the_game_and_finds_his_progress_again_on_the_next_day()
    {
        using var career = new Career(seed: 1);

        var first = career.PlayDay(matches: 1);
        var second = career.PlayDay(matches: 1);

        Assert.Empty(career.Errors);
        Assert.Equal((Played: 2, Won: 1, GivenUp: 1), (career.Played, career.Won, career.GivenUp));
        Assert.Equal((30, "1.2"), (first.Trophies, first.Island));
        Assert.Contains($"{NpcId.TrollBoss}", first.News);
        Assert.True(first.MainLevel >= 3);
        Assert.Equal(first.Trophies, second.Trophies);
        Assert.True(second.MainLevel >= first.MainLevel);
    }

    [Fact]
    public void Before_its_match_the_robot_collects_spends_dresses_and_gets_energy()
    {
        using var visit = Visit.OfNewPlayer(new MemoryDisk(), "--robot", "--tier", "4");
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

        for (var seconds = 0; seconds < 600 && !KelSimulation.GameExist; seconds++)
            visit.Wait(1);

        Assert.Empty(visit.Errors);
        Assert.True(KelSimulation.GameExist);
        Assert.DoesNotContain(finished, player.Quests.Values);
        Assert.True(player.IsChestOpened(new(ChestSource.Map, 1, 1)));
        Assert.True(player.IsChestOpened(new(ChestSource.BattlePass, ChestSaveInfo.GetBattlePassSourceIndex(false), 2)));
        Assert.All(player.ShopDailyOffers!.Where(offer => offer.price == 0), offer => Assert.False(offer.enabled));
        Assert.True(player.GetHeroLevel(HeroId.Hunter) > level);
        Assert.Equal(Rarity.Mythic, player.Items[items.GetEquippedItem(HeroId.Hunter, EquipmentType.Armor)].Rarity);
    }
}
