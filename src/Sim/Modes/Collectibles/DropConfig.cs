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
