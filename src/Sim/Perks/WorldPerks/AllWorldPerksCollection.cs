namespace Cairnfall.Sim;

public sealed class AllWorldPerksCollection : ConfigAsset
{
    public List<WorldPerkConfigRefWithInfo> perks = [];

    private Dictionary<WorldPerkId, WorldPerkConfigRefWithInfo> Rows => field ??= Catalogue.Of(perks, row => row.PerkId);

    public WorldPerkConfigRefWithInfo? GetWorldPerkById(WorldPerkId id) => Rows.GetValueOrDefault(id);
}

public sealed class WorldPerkConfigRefWithInfo
{
    public WorldPerkId PerkId;
    public AssetId<PerkConfig> perkConfigRef;
}
