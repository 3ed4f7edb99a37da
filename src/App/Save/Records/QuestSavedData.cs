using Cairnfall.Sim;

namespace Cairnfall.App.Save;

public enum QuestsListId { None = 0, Quests6hList = 1, QuestsDailyList = 2 }

public enum QuestRewardsId { None = 0, GoldReward = 1, TrophyReward = 2, BattlePassReward = 3 }

public enum QuestTypeId
{
    None = 0,
    KillEnemiesQuest = 1,
    KillEnemyQuest = 2,
    DestroyDestructibleQuest = 3,
    EnemiesKilledBySpellsQuest = 4,
    CollectDropQuest = 5,
    PlayGameQuest = 6,
    WinGameQuest = 7,
    WinGameWithMinHealthValueQuest = 8,
    KillBossesQuest = 9,
    KillChampionsQuest = 10,
    KillsAfterDashQuest = 11,
    ClaimQuestQuest = 12,
    ClaimHardQuestQuest = 13,
    KillEnemiesByTrapsQuest = 14,
    DoubleKillsQuest = 15,
    OpenChestQuest = 16,
    UpgradeHeroQuest = 17,
    UpgradeItemQuest = 18,
    MergeItemQuest = 19,
    CollectGoldQuest = 20,
}

/// <summary>One quest that the player has.</summary>
public sealed class QuestSavedData
{
    public QuestsListId QuestsListId { get; set; }
    public QuestTypeId QuestTypeId { get; set; }

    /// <summary>May go beyond the maximum.</summary>
    public int QuestProgress { get; set; }
    public int MaxQuestProgress { get; set; }
    public bool IsHard { get; set; }

    /// <summary>The quest's subject, by its type: an enemy, a collectible or a share of health.</summary>
    public int TypeValue { get; set; }

    /// <summary>None: any hero makes progress.</summary>
    public HeroId HeroId { get; set; }
    public List<QuestRewardData>? QuestRewards { get; set; }

    public bool IsCompleted => QuestProgress >= MaxQuestProgress;
    public bool IsHeroQuest => HeroId > 0;
}

public record struct QuestRewardData(QuestRewardsId RewardId, int Amount);
