namespace Cairnfall.App.Save;

public enum ChestSource { None = 0, Map = 1, Camp = 2, BattlePass = 3, TrophyRoad = 4 }

/// <summary>The opened chests of one row: of a world of the map, or of one track of the battle pass (0 free, 1 premium).</summary>
public sealed class ChestSaveData(int sourceIndex, List<int>? chestIndexes)
{
    public int SourceIndex { get; set; } = sourceIndex;
    public List<int> ChestIndexes { get; set; } = chestIndexes ?? [];
}
