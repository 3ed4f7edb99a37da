/*
 * Keeps one config row per hero and finds it by id. Complete gathers the rows from the folder, and
 * GetHeroById looks them up in a dictionary.
 */
namespace Cairnfall.Sim;

public sealed class AllHeroesCollection : ConfigAsset
{
    /// <summary>Holds a file for each hero, from which the rows follow.</summary>
    public string folder = "";

    public List<HeroConfigRefWithInfo> heroes = [];

    /// <summary>
    /// Built from heroes at the first lookup and then kept, so Complete has to run before that.
    /// </summary>
    private Dictionary<HeroId, HeroConfigRefWithInfo> Rows => field ??= Catalogue.Of(heroes, row => row.heroId);

    public HeroConfigRefWithInfo? GetHeroById(HeroId id) => Rows.GetValueOrDefault(id);

    public override void Complete(ContentCheck content) => heroes = Catalogue.Gather<HeroId, HeroConfig, HeroConfigRefWithInfo>(
        content, folder, static (id, hero) => new() { heroId = id, heroConfigRef = hero });
}

public sealed class HeroConfigRefWithInfo
{
    public HeroId heroId;
    public AssetId<HeroConfig> heroConfigRef;
}
