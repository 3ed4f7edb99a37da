using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// <summary>A hero's name, model and pictures. `HeroDetailBg` is the hero's colour, on which the pictures stand.</summary>
public sealed record HeroViewConfig(HeroId HeroId, HeroStills Stills, Hue HeroDetailBg)
{
    public string HeroName => Words.Of("heroes")[HeroId].name;

    /// <summary>The live model, for menus.</summary>
    public Figure HeroView => Stills.Figure;

    public Icon HeroSprite => Stills.Whole;
    public Icon HeroPortrait => Stills.Portrait;
    public Icon HeroIcon => Stills.Face;
    public Icon HeroCard => Stills.Card;

    /// <summary>Null if the content has no such hero.</summary>
    public HeroConfig? HeroConfig => SimulationAssets.Find<HeroConfig>($"heroes/{HeroId.ToString().ToLowerInvariant()}");
}

public sealed class AllHeroesViewCollection : AllViewConfigsCollection<HeroId, HeroViewConfig>
{
    protected override HeroId IdOf(HeroViewConfig config) => config.HeroId;
}

/// <summary>How the interface shows a kind of enemy, and its champions.</summary>
public sealed record NPCViewConfig(NpcId NpcId, Icon NpcIcon)
{
    public string NpcName => Words.Of("enemies")[NpcId].name;
}

public sealed class AllNPCViewCollection : AllViewConfigsCollection<NpcId, NPCViewConfig>
{
    protected override NpcId IdOf(NPCViewConfig config) => config.NpcId;
}
