namespace Cairnfall.Sim;

public sealed class AllHeroesCollection : ConfigAsset
{
    public List<HeroConfigRefWithInfo> heroes = [];

    private Dictionary<HeroId, HeroConfigRefWithInfo> Rows => field ??= Catalogue.Of(heroes, row => row.heroId);

    public HeroConfigRefWithInfo? GetHeroById(HeroId id) => Rows.GetValueOrDefault(id);
}

public sealed class HeroConfigRefWithInfo
{
    public HeroId heroId;
    public AssetId<HeroConfig> heroConfigRef;
}
