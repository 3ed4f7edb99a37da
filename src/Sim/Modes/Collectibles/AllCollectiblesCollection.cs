namespace Cairnfall.Sim;

public sealed class AllCollectiblesCollection : ConfigAsset
{
    public List<CollectiblePrototypeWithId> collectibles = [];

    private Dictionary<CollectibleId, CollectiblePrototypeWithId> Rows => field ??= Catalogue.Of(collectibles, row => row.id);

    public AssetId<EntityTemplate> GetCollectiblePrototype(CollectibleId collectibleId) => Rows[collectibleId].collectiblePrototype;

    /// Every collectible needs a row, because a drop table may name any of them.
    public override void Check(ContentCheck check)
    {
        foreach (var kind in Enum.GetValues<CollectibleId>().Except(collectibles.Select(row => row.id)))
            check.Refuse(nameof(collectibles), $"{kind} is missing");
        for (var row = 0; row < collectibles.Count; row++)
        {
            check.Needs<SimTransform_Prototype>($"{nameof(collectibles)}.{row}", collectibles[row].collectiblePrototype);
            check.Needs<Collectible_Prototype>($"{nameof(collectibles)}.{row}", collectibles[row].collectiblePrototype);
        }
    }
}

public sealed class CollectiblePrototypeWithId
{
    public CollectibleId id;
    public AssetId<EntityTemplate> collectiblePrototype;
}
