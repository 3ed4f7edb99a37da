namespace Cairnfall.Sim;

/// A drop table. Each row is rolled separately.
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
