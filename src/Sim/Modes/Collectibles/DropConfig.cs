namespace Cairnfall.Sim;

/// <summary>A drop table. Each row is rolled separately.</summary>
public sealed class DropConfig : ConfigAsset
{
    public List<DropCollectible> dropCollectibles = [];
}

public struct DropCollectible
{
    public CollectibleId dropItemName;

    /// <summary>In percent.</summary>
    public Fixed dropChance;
}
