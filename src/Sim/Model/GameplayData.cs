namespace Cairnfall.Sim;

/// <summary>The statistics that quests and the result screen read after the match.</summary>
public struct GameplayData
{
    public int chestOpened;
    public FrameDictionaryPtr<CollectibleId, int> collectiblePicked;
    public FrameDictionaryPtr<DestructibleId, int> destroyedDestructible;
    public int doubleKills;

    /// <summary>The number of the next collectible.</summary>
    public int globalCollectibleIndex;
    public int killedBosses;
    public FrameDictionaryPtr<EnviroMechanicId, int> killedByEnviro;
    public int killedBySpell;
    public int killsAfterDash;
    public FrameDictionaryPtr<NpcId, NpcKillCount> npcKilledCounters;
}

public struct NpcKillCount
{
    public int allKills;
    public int championKills;
}
