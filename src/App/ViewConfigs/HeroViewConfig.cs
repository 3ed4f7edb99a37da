using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// How the interface shows a hero.
public sealed record HeroViewConfig(HeroId HeroId, Icon HeroIcon, Hue Hue)
{
    public string HeroName => Words.Of("heroes")[HeroId].name;

    /// Null for a hero without a content file.
    public HeroConfig? HeroConfig => SimulationAssets.Find<HeroConfig>($"heroes/{HeroId.ToString().ToLowerInvariant()}");
}

public sealed class AllHeroesViewCollection : AllViewConfigsCollection<HeroId, HeroViewConfig>
{
    protected override HeroId IdOf(HeroViewConfig config) => config.HeroId;
}

/// How the interface shows a kind of enemy, and its champions.
public sealed record NPCViewConfig(NpcId NpcId, Icon NpcIcon)
{
    public string NpcName => Words.Of("enemies")[NpcId].name;
}

public sealed class AllNPCViewCollection : AllViewConfigsCollection<NpcId, NPCViewConfig>
{
    protected override NpcId IdOf(NPCViewConfig config) => config.NpcId;
}
