namespace Cairnfall.App.Save;

/// <summary>Identifies a chest. SourceIndex is the world of a map chest or the track of a pass chest; a shop chest has no source.</summary>
public readonly record struct ChestSaveInfo(ChestSource Source, int SourceIndex, int ChestIndex)
{
    public const int BP_FREE_SOURCE_INDEX = 0, BP_PREMIUM_SOURCE_INDEX = 1;

    public bool IsValid => Source != ChestSource.None;
    public bool IsPremiumBattlePassChest => Source == ChestSource.BattlePass && SourceIndex == BP_PREMIUM_SOURCE_INDEX;

    public static int GetMapSourceIndex(int worldIndex) => worldIndex;
    public static int GetCampSourceIndex() => 0;
    public static int GetBattlePassSourceIndex(bool isPremium) => isPremium ? BP_PREMIUM_SOURCE_INDEX : BP_FREE_SOURCE_INDEX;
    public static int GetTrophyTierIndex() => 0;
}
