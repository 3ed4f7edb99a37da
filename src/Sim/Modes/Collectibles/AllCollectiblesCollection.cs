/*
 * Maps each collectible id to the entity template that a drop is created from; the rows are
 * gathered from a content folder.
 */
namespace Cairnfall.Sim;

public sealed class AllCollectiblesCollection : ConfigAsset
{
    /// <summary>Holds a file for each collectible, from which the rows follow.</summary>
    public string folder = "";

    public List<CollectiblePrototypeWithId> collectibles = [];

    /// <summary>
    /// Built on the first lookup and then kept, so Complete must have replaced the list before
    /// that. An id without a row throws in GetCollectiblePrototype.
    /// </summary>
    private Dictionary<CollectibleId, CollectiblePrototypeWithId> Rows => field ??= Catalogue.Of(collectibles, row => row.id);

    public AssetId<EntityTemplate> GetCollectiblePrototype(CollectibleId collectibleId) => Rows[collectibleId].collectiblePrototype;

    public override void Complete(ContentCheck content)
        => collectibles = Catalogue.Gather<CollectibleId, EntityTemplate, CollectiblePrototypeWithId>(
            content, folder, static (id, template) => new() { id = id, collectiblePrototype = template });

    /// <summary>
    /// DropCollectibleHelper.CreateCollectible gets both components from the new entity without
    /// testing for them.
    /// </summary>
    public override void Check(ContentCheck check)
    {
        foreach (var row in collectibles)
        {
            check.Needs<SimTransform_Prototype>(nameof(folder), row.collectiblePrototype);
            check.Needs<Collectible_Prototype>(nameof(folder), row.collectiblePrototype);
        }
    }
}

public sealed class CollectiblePrototypeWithId
{
    public CollectibleId id;
    public AssetId<EntityTemplate> collectiblePrototype;
}
