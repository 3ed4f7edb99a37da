namespace Cairnfall.Sim;

[Flags]
public enum EquipmentDropSourceType { None = 0, LuxuryChest = 1, Boss = 2, Champion = 4, Dummy = 8, All = 7 }

public sealed class EquipmentDropConfig : ConfigAsset
{
    /// <summary>The first matches of a new player bring none.</summary>
    public int gamesWithoutItems;

    /// <summary>In percent, for the whole match.</summary>
    public Fixed chanceForItem;
    public Fixed maxItemsPerStage;

    /// <summary>The weights of the sources that may drop a match's items.</summary>
    public List<DropInfo> dropWeights = [];

    public void AddSourcesToRandomizer(
        WeightedRandomizer<EquipmentDropSourceType> randomizer, ICollection<EquipmentDropSourceType> possibleTypes)
    {
        foreach (var source in dropWeights.Where(source => possibleTypes.Contains(source.type)))
            randomizer.Add(source.type, source.weight);
    }
}

public struct DropInfo
{
    public EquipmentDropSourceType type;
    public Fixed weight;
}
