using System.Text;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Save;

/// <summary>How the boot handles the saves that it finds.</summary>
public sealed class LoadingTests
{
    private const string Known = """
        {"Token":"me","SaveVersion":2,"Nickname":"Ann","Currency":{"Gems":3},"TutorialStep":5000,"Trophies":40}
        """;

    private static PlayerSaveModel Player => Visit.Get<PlayerSaveModel>();

    [Fact]
    public void A_new_player_begins_with_a_hunter_and_a_hundred_gems()
    {
        using var visit = new Visit();
        visit.Wait(3);
        Assert.Matches(@"^\d{10}_\d{5}$", Player.AccountID);
        Assert.Equal((HeroId.Hunter, 1), (Player.CurrentHeroId, Player.GetHeroLevel(HeroId.Hunter)));
        Assert.Equal(100, Player.GetCurrencyAmount(CurrencyType.Gems));
        Assert.Equal([HeroId.Hunter], Player.GetAllUnlockedHeroesIds());
        Assert.Equal([SceneName.MainScene, SceneName.Camp], SceneManagerHelper.GetLoadedScenes());
        var stored = Json.Read<PlayerSave>(Show.Preferences.Get("Save.PlayerSave"))!;
        var hunter = stored.Heroes![HeroId.Hunter];
        Assert.Equal((2, 6, true, -1), (stored.SaveVersion, stored.Quests!.Count, hunter.IsSeen, hunter.ArmorItem));
        Assert.Equal(Show.Device.Now, ServerTime.FromTimestamp(stored.AccountCreationTime), TimeSpan.FromMinutes(1));
    }

    [Theory]
    [InlineData("{", false)]
    [InlineData("""{"SaveVersion":2,"Trophies":"many"}""", false)]
    [InlineData("""{"Token":"me","SaveVersion":1,"Nickname":"Ann","Currency":{}}""", false)]
    [InlineData("""{"Token":"me","SaveVersion":2,"Nickname":"","Currency":{},"Trophies":40}""", true)]
    public void A_save_that_cannot_be_used_is_kept_aside_and_the_player_is_told(string text, bool keepsAccount)
    {
        using var visit = new Visit(DiskWith(("Save.PlayerSave", text), ("Save.LocalPlayerSaveModel", """{"IsLastGameWon":true}""")));
        visit.Wait(3);
        Assert.IsType<UniversalPopupWindow>(Visit.TopWindow);
        Assert.NotEqual([SceneName.MainScene, SceneName.Camp], SceneManagerHelper.GetLoadedScenes());

        visit.Click("Ok");
        visit.Wait(3);
        Assert.Equal([SceneName.MainScene, SceneName.Camp], SceneManagerHelper.GetLoadedScenes());
        Assert.Equal(text, Show.Preferences.Get("Save.PlayerSaveBackup"));
        Assert.Equal((0, 100), (Player.Trophies, Player.GetCurrencyAmount(CurrencyType.Gems)));
        Assert.Equal(keepsAccount, Player.AccountID == "me");
        Assert.False(Visit.Get<LocalPlayerSaveModel>().IsLastGameWon);
    }

    [Fact]
    public void What_only_this_device_knew_may_be_lost_without_the_progress()
    {
        using var visit = new Visit(DiskWith(("Save.PlayerSave", Known), ("Save.LocalPlayerSaveModel", "[]")));
        visit.Wait(3);
        visit.Click("Ok");
        visit.Wait(3);
        Assert.Equal([SceneName.MainScene, SceneName.Camp], SceneManagerHelper.GetLoadedScenes());
        Assert.Equal(("[]", 40), (Show.Preferences.Get("Save.LocalPlayerSaveModelBackup"), Player.Trophies));

        Visit.Get<ReloadAppSignal>().Dispatch();
        visit.Wait(3);
        Assert.Null(Visit.TopWindow);
    }

    [Fact]
    public void Files_that_nobody_can_read_are_kept_too()
    {
        var disk = new MemoryDisk();
        disk.Write("preferences.json", "{\"Texts\":{\"Save"u8);
        disk.Write("preferences.json.old", "\0\0\0\0"u8);
        using var visit = new Visit(disk);
        visit.Wait(3);
        visit.Click("Ok");
        visit.Wait(3);
        Assert.Equal([SceneName.MainScene, SceneName.Camp], SceneManagerHelper.GetLoadedScenes());
        Assert.Equal("{\"Texts\":{\"Save", Encoding.UTF8.GetString(disk.Read("preferences.json.unreadable")!));
    }

    [Theory]
    [InlineData("{}", false)]
    [InlineData("""{"Texts":null}""", false)]
    [InlineData("""{"Integers":{},"Fractions":{},"Texts":{"Save.PlayerSave":"{\"Token\";\"me\"}"}}""", true)]
    public void Damage_of_any_kind_gives_way_to_the_previous_copy(string file, bool isTold)
    {
        var disk = DiskWith(("Save.PlayerSave", Known));
        new FileStore(disk, new Log()).Write("preferences.json", file);
        using var visit = new Visit(disk);
        visit.Wait(3);
        Assert.Equal(("me", 40, isTold), (Player.AccountID, Player.Trophies, Visit.TopWindow is UniversalPopupWindow));
    }

    [Fact]
    public void Values_that_no_match_could_start_with_are_mended()
    {
        using var visit = new Visit(DiskWith(("Save.PlayerSave", Json.Write(new PlayerSave
        {
            SaveVersion = 2, Nickname = new string('a', 9000), Currency = new() { Coins = -5 }, CurrentHeroId = (HeroId)77,
            TutorialStep = TutorialStep.ThirdTutorialCompleted, Heroes = new() { [HeroId.Warrior] = new() { HeroLevel = 256 } },
            ShopData = new() { DailyOffersRefreshTime = 4_000_000_000_000, ShopDailyOffers = [new() { specificHero = (HeroId)77 }] },
        }))));
        visit.Wait(3);
        Assert.Equal((HeroId.Warrior, SaveCheck.HighestHeroLevel), (Player.CurrentHeroId, Player.GetHeroLevel(HeroId.Warrior)));
        Assert.Equal((24, 0), (Player.Nickname.Length, Player.GetCurrencyAmount(CurrencyType.Coins)));
        Assert.Empty(Player.ShopDailyOffers!);
    }

    [Theory]
    [InlineData("""{"SaveVersion":3,"Pets":7""")]
    [InlineData("""{"SaveVersion":2,"CurrentHeroId":5,"Heroes":{"Druid":{"HeroLevel":4},"Hunter":{"HeroLevel":6}}""")]
    [InlineData("""{"SaveVersion":2,"UnfoldedBosses":{"HydraBoss":1},"Chests":{"Guild":[{"SourceIndex":1}]}""")]
    public void A_save_of_a_newer_version_is_played_and_its_first_text_is_kept(string addition)
    {
        var newer = Known.Replace("{\"Token\":\"me\",\"SaveVersion\":2", addition);
        using var visit = new Visit(DiskWith(("Save.PlayerSave", newer)));
        visit.Wait(3);
        Visit.Get<ReloadAppSignal>().Dispatch();
        visit.Wait(3);
        Assert.Equal((40, newer), (Player.Trophies, Show.Preferences.Get("Save.PlayerSaveBackup")));
    }

    [Fact]
    public void A_reload_keeps_the_newest_progress_and_announces_the_save_again()
    {
        using var visit = new Visit(DiskWith(("Save.PlayerSave", Known)));
        visit.Wait(3);
        var announced = 0;
        Visit.Get<CloudSaveLoadedSignal>().AddListener(() => announced++);
        Player.Trophies = 41;
        Visit.Get<ReloadAppSignal>().Dispatch();
        visit.Wait(3);
        Assert.Equal((1, 41, "me", false), (announced, Player.Trophies, Player.AccountID, Player.IsSaveLocked));
    }

    private static MemoryDisk DiskWith(params (string Key, string Text)[] preferences)
    {
        var disk = new MemoryDisk();
        using var show = new Show(disk);
        foreach (var (key, text) in preferences)
            Show.Preferences.Set(key, text);
        Show.Preferences.Store();
        return disk;
    }
}
