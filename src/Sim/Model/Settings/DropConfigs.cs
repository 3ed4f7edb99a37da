namespace Cairnfall.Sim;

/// What may fall out of something. Every row is rolled for itself.
public sealed class DropConfig : ConfigAsset
{
    public List<DropCollectible> dropCollectibles = [];
}

public struct DropCollectible
{
    public CollectibleId dropItemName;

    /// In percent.
    public Fixed dropChance;
}

public sealed class EquipmentDropConfig : ConfigAsset
{
    /// The first matches of a new player bring none.
    public int gamesWithoutItems;

    /// In percent, for the whole match.
    public Fixed chanceForItem;
    public Fixed maxItemsPerStage;

    /// Where the items of a match lie.
    public List<DropInfo> dropWeights = [];
}

public struct DropInfo
{
    public EquipmentDropSourceType type;
    public Fixed weight;
}
