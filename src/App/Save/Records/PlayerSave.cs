using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Save;

/// <summary>
/// The player's whole progress. Names, order and numbers of everything in this folder are the stored form. Earlier versions skip
/// members and keys that they do not know, but refuse the whole save if a member changes its type: give it a new name instead.
/// Times are milliseconds of the server clock.
/// </summary>
public sealed class PlayerSave : RealtimeData
{
    /// <summary>The account id; created once.</summary>
    public string? Token { get; set; }

    /// <summary>Write-only placeholder, which a server that keeps a copy replaces with its own time.</summary>
    public Dictionary<string, string> LastSaveTime => new() { [".sv"] = "timestamp" };

    // The last keys that were given to a quest and to an item.
    public int QuestCounter { get; set; }
    public int ItemsCounter { get; set; }

    public int SaveVersion { get; set; }
    public string? Nickname { get; set; }
    public Currency? Currency { get; set; }
    public long NextEnergyRefillTimestamp { get; set; }
    public long NextEnergyAdTimestamp { get; set; }
    public HeroId CurrentHeroId { get; set; }

    /// <summary>The unlocked heroes.</summary>
    public Dictionary<HeroId, HeroSaveData>? Heroes { get; set; }
    public TutorialStep TutorialStep { get; set; }
    public int Trophies { get; set; }
    public long AccountCreationTime { get; set; }

    // -1 means that the list was never refilled, or that its delay is not set. Delays are in seconds.
    public long Last6hQuestRefillTime { get; set; }
    public long LastDailyQuestRefillTime { get; set; }
    public long Quest6HourlyRefillDelay { get; set; }
    public long QuestDailyRefillDelay { get; set; }

    /// <summary>How often each boss was beaten.</summary>
    public Dictionary<NpcId, int>? UnfoldedBosses { get; set; }
    public Dictionary<int, QuestSavedData>? Quests { get; set; }
    public Dictionary<int, ItemSaveData>? Items { get; set; }

    /// <summary>The opened chests.</summary>
    public Dictionary<ChestSource, List<ChestSaveData>>? Chests { get; set; }
    public int TrophyRoadClaimedChestIndex { get; set; }
    public int CurrentStage { get; set; }
    public int DroppedItemsCounter { get; set; }
    public BattlePassSaveData? BattlePass { get; set; }
    public BattlePassHistoryData? BattlePassHistory { get; set; }
    public ShopSaveData? ShopData { get; set; }
    public PickedModesSaveData? PickedModesSaveData { get; set; }
    public SettingsData? SettingsData { get; set; }
}
