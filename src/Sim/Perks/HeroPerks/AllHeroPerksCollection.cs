namespace Cairnfall.Sim;

public sealed class AllHeroPerksCollection : ConfigAsset
{
    public List<HeroPerkConfigRefWithInfo> perks = [];

    private Dictionary<HeroPerkId, HeroPerkConfigRefWithInfo> Rows => field ??= Catalogue.Of(perks, row => row.PerkId);

    public HeroPerkConfigRefWithInfo? GetHeroPerkById(HeroPerkId id) => Rows.GetValueOrDefault(id);
}

public sealed class HeroPerkConfigRefWithInfo
{
    public HeroPerkId PerkId;
    public AssetId<PerkConfig> perkConfigRef;
}
