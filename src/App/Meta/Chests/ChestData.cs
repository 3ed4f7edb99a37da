using Cairnfall.App.Save;

namespace Cairnfall.App.Meta;

/// <summary>A chest at its place: what it holds, and the key under which the save remembers it as opened.</summary>
public sealed record ChestData(ChestConfig Config, ChestSaveInfo SaveInfo)
{
    public static ChestData MapChestData(ChestConfig config, int worldIndex, int chestIndex)
        => new(config, new(ChestSource.Map, ChestSaveInfo.GetMapSourceIndex(worldIndex), chestIndex));

    public static ChestData BattlePassChestData(ChestConfig config, bool isPremium, int chestIndex)
        => new(config, new(ChestSource.BattlePass, ChestSaveInfo.GetBattlePassSourceIndex(isPremium), chestIndex));

    public static ChestData MapTrophyRoadData(ChestConfig config, int chestIndex)
        => new(config, new(ChestSource.TrophyRoad, ChestSaveInfo.GetTrophyTierIndex(), chestIndex));
}
