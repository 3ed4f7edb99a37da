using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Save;

public sealed class PlayerSaveModelTests : IDisposable
{
    private readonly Visit visit = new();
    private readonly PlayerSaveModel player;

    public PlayerSaveModelTests()
    {
        visit.Wait(2);
        player = Visit.Get<PlayerSaveModel>();
    }

    public void Dispose() => visit.Dispose();

    [Fact]
    public void The_first_cards_unlock_a_hero()
    {
        Assert.False(player.TrySaveHeroAsSeen(HeroId.Shaman));
        player.AddHeroCards(HeroId.Shaman, 4);
        Assert.Equal([HeroId.Hunter, HeroId.Shaman], player.GetAllUnlockedHeroesIds());
        Assert.Equal((1, 0), (player.GetHeroLevel(HeroId.Shaman), player.GetHeroLevel(HeroId.Wizard)));
        Assert.True(player.TrySaveHeroAsSeen(HeroId.Shaman));
    }

    [Fact]
    public void A_beaten_boss_is_another_one_in_the_next_match()
    {
        player.TryAddBossUnfoldStep(NpcId.FrogBossContainer);
        player.TryAddBossUnfoldStep(NpcId.FrogBossContainer);
        Assert.Equal([new BossUnfoldData(NpcId.TrollBoss, 0), new BossUnfoldData(NpcId.FrogBossContainer, 2)], player.GetBossUnfoldDatas());
    }

    [Fact]
    public void Nothing_is_changed_that_does_not_exist()
    {
        player.SetCurrencyAmount(CurrencyType.HeroCards, 5);
        Assert.Equal(0, player.GetCurrencyAmount(CurrencyType.HeroCards));
        var early = new PlayerSaveModel { Trophies = 5, CurrentHeroId = HeroId.Wizard };
        Assert.Equal((0, HeroId.Hunter, "", "MissingNickname"), (early.Trophies, early.CurrentHeroId, early.GetSaveJson(), early.Nickname));
        Assert.Contains("Save is null. Can't save Trophies", visit.Errors);
    }

    [Fact]
    public void Handles_on_one_preference_agree()
    {
        var (one, other) = (new BoolPP("flag", true), new BoolPP("flag", false));
        Assert.Equal((true, false), (one, other));
        one.Value = true;
        Assert.True(other);
        Show.Preferences.Set("flag", -3);
        Assert.False(one);
        var far = new LongPP("far", -1) { Value = long.MaxValue };
        Assert.Equal((long.MaxValue, 0.1), (far, new DoublePP("share", 0.1)));
    }
}
