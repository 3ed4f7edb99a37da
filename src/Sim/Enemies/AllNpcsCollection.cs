/*
 * Builds the table of enemies and answers lookups by id and champion flag. Complete collects the
 * rows from the content's records, refuses doubled or missing kinds, and sorts the rest.
 * GetNpcConfig reads a dictionary that is made from the list at the first lookup and then kept, so
 * Complete must have run before that.
 */
namespace Cairnfall.Sim;

/// <summary>All enemies that a module may place.</summary>
public sealed class AllNpcsCollection : ConfigAsset
{
    public List<NpcConfigRefWithInfo> npcs = [];

    private Dictionary<(NpcId, bool IsChampion), NpcConfigRefWithInfo> Rows =>
        field ??= Catalogue.Of(npcs, row => (row.npcId, row.isChampion));

    /// <summary>
    /// Null when no row has this id and flag.
    /// </summary>
    public NpcConfigRefWithInfo? GetNpcConfig(NpcId id, bool isChampion) => Rows.GetValueOrDefault((id, isChampion));

    /// <summary>A row for every record with elements. Each kind has one, and at most one for its champion.</summary>
    public override void Complete(ContentCheck content)
    {
        // Records without elements are left out of the checks as well as the rows.
        var records = content.Assets.All.OfType<NpcConfig>().Where(enemy => !enemy.elements.IsNone).ToList();
        // The flag is part of the key, so an enemy and its champion may share an id, but two
        // champions may not.
        foreach (var kind in records.GroupBy(enemy => (enemy.npcId, enemy.isChampion)).Where(kind => kind.Count() > 1))
            content.Refuse($"{string.Join(" and ", kind)} are both the {(kind.Key.isChampion ? "champion " : "")}{kind.Key.npcId}");
        // Champions do not count here, so an id that has just a champion is refused too.
        foreach (var id in Enum.GetValues<NpcId>().Except(records.Where(enemy => !enemy.isChampion).Select(enemy => enemy.npcId)))
            content.Refuse($"no enemy with elements has the npcId {id}");
        // False sorts before true, so a champion follows the ordinary enemy of its id.
        npcs = [.. records.OrderBy(enemy => enemy.npcId).ThenBy(enemy => enemy.isChampion).Select(RowOf)];
    }

    private static NpcConfigRefWithInfo RowOf(NpcConfig enemy) => new()
    {
        npcId = enemy.npcId,
        isChampion = enemy.isChampion,
        npcConfigRef = enemy,
        npcDropConfig = enemy.drops,
        npcElementalConfig = enemy.elements,
    };
}

public sealed class NpcConfigRefWithInfo
{
    public NpcId npcId;
    public bool isChampion;
    public AssetId<NpcConfig> npcConfigRef;
    public AssetId<DropConfig> npcDropConfig;
    public AssetId<NpcElementalConfig> npcElementalConfig;
}
