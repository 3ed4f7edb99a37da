namespace Cairnfall.Sim;

public sealed class AllNpcsCollection : ConfigAsset
{
    public List<NpcConfigRefWithInfo> npcs = [];

    private Dictionary<(NpcId, bool IsChampion), NpcConfigRefWithInfo> Rows =>
        field ??= Catalogue.Of(npcs, row => (row.npcId, row.isChampion));

    public NpcConfigRefWithInfo? GetNpcConfig(NpcId id, bool isChampion) => Rows.GetValueOrDefault((id, isChampion));

    /// Kills are counted by the record's kind, so a row with another kind's record would make a bounty impossible to meet.
    public override void Check(ContentCheck check)
    {
        foreach (var row in npcs)
        {
            if (check.Assets.Find(row.npcConfigRef) is { } config && (config.npcId != row.npcId || config.isChampion != row.isChampion))
                check.Refuse(
                    nameof(npcs), $"the row of {Name(row.npcId, row.isChampion)} names a {Name(config.npcId, config.isChampion)}");
        }

        static string Name(NpcId kind, bool isChampion) => isChampion ? $"champion {kind}" : $"{kind}";
    }
}

public sealed class NpcConfigRefWithInfo
{
    public NpcId npcId;
    public bool isChampion;
    public AssetId<NpcConfig> npcConfigRef;
    public AssetId<DropConfig> npcDropConfig;
    public AssetId<NpcElementalConfig> npcElementalConfig;
}
