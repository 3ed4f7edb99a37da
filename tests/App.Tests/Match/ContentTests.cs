using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Tests.Match;

/// The content of the application fits what the code knows.
public sealed class ContentTests
{
    [Theory]
    [InlineData("heroes", typeof(HeroId))]
    [InlineData("enemies", typeof(NpcId))]
    [InlineData("game-modes", typeof(GameModeId))]
    [InlineData("weapons", typeof(WeaponType))]
    public void Everything_has_a_name(string family, Type things)
        => Assert.Equal(Enum.GetNames(things).Where(name => name is not ("None" or "none")).Order(), Words.Of(family).entries.Keys.Order());

    [Fact]
    public void Every_perk_has_a_weight()
    {
        var weights = AppContent.Get<PerkWeights>("perk-weights");
        Assert.Equal(Enum.GetValues<HeroPerkId>().Where(perk => perk != 0).Order(), weights.heroPerks.Keys.Order());
        Assert.Equal(Enum.GetValues<WorldPerkId>().Where(perk => perk != 0).Order(), weights.worldPerks.Keys.Order());
    }

    [Fact]
    public void Looks_bear_the_names_of_what_they_show()
        => Assert.DoesNotContain(EntityLooks.Paths, path => SimulationAssets.Find<ConfigAsset>(path) is null);

    [Fact]
    public void Skills_are_shown_with_their_records()
    {
        Assert.All(Config<AllWeaponsViewCollection>().AllViewConfigs, view => Assert.NotNull(SimulationAssets.Find(view.WeaponConfig)));
        Assert.All(Config<AllSpellsViewCollection>().AllViewConfigs, view => Assert.NotNull(SimulationAssets.Find(view.SpellConfig)));
        Assert.NotNull(SimulationAssets.Find(Config<DashViewConfig>().DashConfig));

        static T Config<T>() => MatchConfigs.All().OfType<T>().Single();
    }
}
