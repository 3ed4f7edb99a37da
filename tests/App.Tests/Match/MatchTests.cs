using Cairnfall.App.Tests.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Match;

public sealed class MatchTests
{
    [Fact]
    public void A_double_click_leads_into_a_match_with_our_hero()
    {
        using var visit = new Visit("--match", "practice", "--hero", "warrior");
        visit.Wait(12);
        var hero = Visit.Get<StartOptions>().HeroId;
        Assert.Equal(HeroId.Warrior, hero);
        Assert.Equal(1, KelSimulation.Frame!.Global.totalHeroCount);
        Assert.True(GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value.IsLocalHeroEntity);
        SimRunner.Default!.Shutdown();
        visit.Wait(1);
    }
}
