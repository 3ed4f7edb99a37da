using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// How the interface shows a hero.
public sealed record HeroViewConfig(HeroId HeroId, string HeroName, Icon HeroIcon)
{
    public HeroConfig? HeroConfig => SimulationAssets.Find<HeroConfig>($"heroes/{HeroId.ToString().ToLowerInvariant()}");
}

public sealed class AllHeroesViewCollection : AllViewConfigsCollection<HeroId, HeroViewConfig>
{
    protected override HeroId IdOf(HeroViewConfig config) => config.HeroId;
}
