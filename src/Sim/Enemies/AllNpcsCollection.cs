namespace Cairnfall.Sim;

public sealed class AllNpcsCollection : ConfigAsset
{
    public List<NpcConfigRefWithInfo> npcs = [];

    private Dictionary<(NpcId, bool IsChampion), NpcConfigRefWithInfo> Rows =>
        field ??= Catalogue.Of(npcs, row => (row.npcId, row.isChampion));

    public NpcConfigRefWithInfo? GetNpcConfig(NpcId id, bool isChampion) => Rows.GetValueOrDefault((id, isChampion));
}

public sealed class NpcConfigRefWithInfo
{
    public NpcId npcId;
    public bool isChampion;
    public AssetId<NpcConfig> npcConfigRef;
    public AssetId<DropConfig> npcDropConfig;
    public AssetId<NpcElementalConfig> npcElementalConfig;
}
