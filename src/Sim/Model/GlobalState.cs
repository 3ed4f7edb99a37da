using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>The state of the whole match. Its counters hold the next number to hand out.</summary>
[GlobalState]
public struct GlobalState
{
    public DynamicMapData DynamicMapData;

    /// <summary>The id of the locked area being fought in, or -1.</summary>
    public int activeLockedArea;
    public int aiCharactersCount;
    public WorldPerkId currentWorldPerk;
    public int dropComponentCounter;
    public FinishGameData finishGameData;
    public FrameBool gameOver;
    public GameplayData gameplayData;

    /// <summary>By hero index: two players and a bot at most.</summary>
    [WorldPosition] public HeroPositions heroPositionsCache;
    public FrameListPtr<SimSpawnPoint> heroSpawnPoints;

    /// <summary>The only hero is dead, and its player decides about a revive.</summary>
    public FrameBool heroWaitingForRevival;

    /// <summary>A match allows one revive.</summary>
    public FrameBool heroWasRevived;

    /// <summary>By the area's number in the match.</summary>
    public FrameDictionaryPtr<int, SimLockedArea> lockedAreas;

    /// <summary>By the trigger's number in the match.</summary>
    public FrameDictionaryPtr<int, EntityHandle> npcAggroTriggers;

    /// <summary>The player who began the latest pause.</summary>
    public PlayerSlot pausingPlayer;

    /// <summary>The ticks for which one player has kept another waiting by pauses, over the whole match.</summary>
    public int ticksPausedInCompany;

    /// <summary>The substitute for each kind that this match does not allow.</summary>
    public FrameDictionaryPtr<NpcId, NpcId> possibleNpcLookup;

    /// <summary>Humans whose hero exists.</summary>
    public int realPlayersCount;
    public Timer reloadMapDelayTimer;

    /// <summary>The match clock in seconds. It stops during a pause.</summary>
    public Fixed simulationTime;
    public int totalHeroCount;
    public int totalNpcCount;

    /// <summary>One bit for each bot of the configuration.</summary>
    public int whichBotWasCreatedMask;

    /// <summary>No rule uses it: every AI has a switch of its own.</summary>
    public FrameBool areAiEnabled;
}

public struct FinishGameData
{
    public FrameBool finishGameCompleted;
    public FrameBool finishGameInitialized;
    public Timer finishGameTimer;
    public FrameBool isWin;
    public int stagesCompleted;
}

[InlineArray(Length)]
public struct HeroPositions
{
    public const int Length = 3;

    private FixedVec3 first;
}
