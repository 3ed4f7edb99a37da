using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// The state of the whole match. Its counters hold the next number to hand out.
[GlobalState]
public struct GlobalState
{
    public DynamicMapData DynamicMapData;

    /// The id of the locked area being fought in, or -1.
    public int activeLockedArea;
    public int aiCharactersCount;
    public WorldPerkId currentWorldPerk;
    public int dropComponentCounter;
    public FinishGameData finishGameData;
    public FrameBool gameOver;
    public GameplayData gameplayData;

    /// By hero index: two players and a bot at most.
    [WorldPosition] public HeroPositions heroPositionsCache;
    public FrameListPtr<SimSpawnPoint> heroSpawnPoints;

    /// The only hero is dead, and its player decides about a revive.
    public FrameBool heroWaitingForRevival;

    /// A match allows one revive.
    public FrameBool heroWasRevived;

    /// By the area's number in the match.
    public FrameDictionaryPtr<int, SimLockedArea> lockedAreas;

    /// By the trigger's number in the match.
    public FrameDictionaryPtr<int, EntityHandle> npcAggroTriggers;

    /// The player who began the latest pause.
    public PlayerSlot pausingPlayer;

    /// The ticks for which one player has kept another waiting by pauses, over the whole match.
    public int ticksPausedInCompany;

    /// The substitute for each kind that this match does not allow.
    public FrameDictionaryPtr<NpcId, NpcId> possibleNpcLookup;

    /// Humans whose hero exists.
    public int realPlayersCount;
    public Timer reloadMapDelayTimer;

    /// The match clock in seconds. It stops during a pause.
    public Fixed simulationTime;
    public int totalHeroCount;
    public int totalNpcCount;

    /// One bit for each bot of the configuration.
    public int whichBotWasCreatedMask;

    /// No rule uses it: every AI has a switch of its own.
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
