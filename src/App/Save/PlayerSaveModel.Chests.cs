namespace Cairnfall.App.Save;

public sealed partial class PlayerSaveModel
{
    public int TrophyRoadClaimedChestIndex
    {
        get => save?.TrophyRoadClaimedChestIndex ?? 0;
        set => ChangeIf(save?.TrophyRoadClaimedChestIndex != value, save => save.TrophyRoadClaimedChestIndex = value);
    }

    private Dictionary<ChestSource, List<ChestSaveData>> Chests
        => save is null ? [] : save.Chests ??= new() { [ChestSource.Map] = [], [ChestSource.Camp] = [], [ChestSource.BattlePass] = [] };

    /// <summary>The trophy road keeps only its last index, which is stored with the next change.</summary>
    public void SaveOpenedChest(ChestSaveInfo info)
    {
        if (info.Source == ChestSource.TrophyRoad)
        {
            save?.TrophyRoadClaimedChestIndex = info.ChestIndex;
            return;
        }
        var rows = Chests[info.Source] = ChestsOf(info.Source);
        if (rows.Find(row => row.SourceIndex == info.SourceIndex) is { } known)
            known.ChestIndexes.Add(info.ChestIndex);
        else
            rows.Add(new ChestSaveData(info.SourceIndex, [info.ChestIndex]));
        Save();
    }

    /// <summary>Always false for the trophy road.</summary>
    public bool IsChestOpened(ChestSaveInfo info) => Lists(ChestsOf(info.Source), info.SourceIndex, info.ChestIndex);

    /// <summary>Schedules no write: the reset is stored with the next change.</summary>
    public void ResetSavedChests(ChestSource source) => Chests[source] = [];

    public bool IsBattlePassHistoryChestOpened(bool isPremium, int chestIndex)
        => Lists(BattlePassHistory.OpenedChests, TrackOf(isPremium), chestIndex);

    internal List<ChestSaveData> ChestsOf(ChestSource source) => Chests.GetValueOrDefault(source) ?? [];

    private static int TrackOf(bool isPremium) => isPremium ? ChestSaveInfo.BP_PREMIUM_SOURCE_INDEX : ChestSaveInfo.BP_FREE_SOURCE_INDEX;

    private static bool Lists(List<ChestSaveData> rows, int sourceIndex, int chestIndex)
        => rows.Exists(row => row.SourceIndex == sourceIndex && row.ChestIndexes.Contains(chestIndex));
}
