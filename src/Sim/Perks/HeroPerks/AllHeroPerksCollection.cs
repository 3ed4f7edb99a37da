namespace Cairnfall.Sim;

public sealed class AllHeroPerksCollection : ConfigAsset
{
    /// <summary>Holds a file for each perk, from which the rows follow.</summary>
    public string folder = "";

    public List<HeroPerkConfigRefWithInfo> perks = [];

    private Dictionary<HeroPerkId, HeroPerkConfigRefWithInfo> Rows => field ??= Catalogue.Of(perks, row => row.PerkId);

    public HeroPerkConfigRefWithInfo? GetHeroPerkById(HeroPerkId id) => Rows.GetValueOrDefault(id);

    public override void Complete(ContentCheck content) => perks = Catalogue.Gather<HeroPerkId, PerkConfig, HeroPerkConfigRefWithInfo>(
        content, folder, static (id, perk) => new() { PerkId = id, perkConfigRef = perk });
}

public sealed class HeroPerkConfigRefWithInfo
{
    public HeroPerkId PerkId;
    public AssetId<PerkConfig> perkConfigRef;
}
