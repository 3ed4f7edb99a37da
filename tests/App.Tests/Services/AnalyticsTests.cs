using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Services;

public sealed class AnalyticsTests : IDisposable
{
    private readonly MemoryDisk disk = new();
    private readonly Visit visit;

    public AnalyticsTests()
    {
        disk.Write("remote/ABGroup.json", "B\n"u8);
        visit = new Visit(disk, "--match", "first-fight");
        visit.Wait(2);
    }

    public void Dispose() => visit.Dispose();

    [Fact]
    public void Events_of_the_start_reach_both_services_unless_they_exclude_one()
    {
        var social = Records.StandIn<ISocialService, LocalSocialService>();
        Assert.Equal(Records.Diary().Count(line => line.ContainsKey("event")), social.Events);
        Assert.Equal("property=ABGroup value=B", Records.Diary().Single(line => line.ContainsKey("property")).Describe());

        var before = social.Events;
        Visit.Get<IAnalyticsService>().LogEvent(AnalyticsEvent.Create("Quiet").Parameter("flag", true)
            .DontLogTo(SocialAnalyticsService.Id));
        Assert.Equal(("flag=True", before), (visit.Events("Quiet").Single().Describe(), social.Events));
    }

    [Fact]
    public void A_match_reports_its_start_and_its_end_and_a_crash_tells_where_the_player_was()
    {
        var player = Visit.Get<PlayerSaveModel>();
        player.Trophies = 230;
        player.CurrentStage = 7;
        Visit.Play();
        visit.Wait(4);
        const string hero = "worldID=1 islandID=1 stageID=8 heroID=Hunter heroLevel=1 weaponRarity=None armorRarity=None";
        const string match = @"levelDifficulty=\d+ gameWithBot=False( module\dID=std-[\w-]+)+";
        Assert.Matches($"^{hero} jeweleryRarity=None {match} music=True sfx=True$", visit.Events("GameStart").Single().Describe());
        Assert.Subset(CrashReport(), new HashSet<string> { "InGame=True", "PreparingGame=False", "PlayersCount=1", "Hero=Hunter" });

        Visit.Get<AnalyticsStashModel>().StashInfoAboutHeroRevive();
        var rewards = new RewardsData(10, 35, [new DroppedEquipmentData(Rarity.Epic, EquipmentType.Armor, HeroId.Warrior, true)]);
        Visit.Get<GameOverSignal>().Dispatch(new GameOverData(KelSimulation.GameMode, 1, IsWin: true, rewards));
        const string item = "receivedItemType_1=Armor receivedItemRarity_1=Epic receivedItemHeroId_1=Warrior";
        Assert.Matches($@"^{hero} {match} victory=True revive=True coins=35(\.0)? {item} music=True sfx=True time=[1-4]\.",
            visit.Events("GameEnd").Single().Describe());
        Assert.Empty(Visit.Get<AnalyticsStashModel>().ModuleNames);

        Visit.Get<ExitGameSignal>().Dispatch(new ExitGameSignalData(SceneName.MainScene));
        visit.Wait(3);
        Assert.Subset(CrashReport(), new HashSet<string>
        {
            "InGame=False", "ExitGameInProgress=False", "GameMode=None", "PlayersCount=0", "DuringLoading=False",
            "NextActiveScene=MainScene", "System.InvalidOperationException: The end.",
        });
    }

    [Fact]
    public void A_chest_reports_the_last_entry_of_each_kind_and_the_pass_the_track_of_its_chest()
    {
        var menu = PerShow<ContextTree>.Current.Find<MenuContext>()!;
        foreach (var tokens in new[] { 15, 10, 10 })
            menu.InjectionBinder.Get<BattlePassModel>().AddBattlePassTokens(tokens);
        var reward = new ChestRewardData(ChestType.Large);
        reward.AddReward(new HeroCardRewardData(HeroId.Hunter, 3, IsNew: false));
        reward.AddReward(new HeroCardRewardData(HeroId.Warrior, 5, IsNew: false));
        reward.AddReward(new HeroCardRewardData(HeroId.Shaman, 1, IsNew: false));
        reward.AddReward(new CurrencyRewardData(CurrencyType.HeroTokens, 12));
        menu.InjectionBinder.Get<OnChestSavedSignal>().Dispatch(reward, new ChestSaveInfo(ChestSource.BattlePass, 1, 4));

        Assert.Equal("bpPoints=25 bpLevel=1 isPremium=False", visit.Events("BpLevelCompleted").Single().Describe());
        Assert.Equal("bpPoints=35 bpLevel=4 isPremium=True rewardType=Large", visit.Events("BpLevelClaimed").Single().Describe());
        Assert.Equal(
            "chestType=Large source=BattlePass epicCards=1 rareCards=0 commonCards=5 itemRarity=None coins=0 tokens=12 gems=0 energy=0",
            visit.Events("ChestClaimed").Single().Describe());
    }

    private static HashSet<string> CrashReport()
    {
        Show.Life.TellDying(new InvalidOperationException("The end."));
        return [.. Show.Files.ReadText(LocalCrashReporter.FileName)!.Split('\n')];
    }
}
