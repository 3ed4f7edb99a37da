namespace Cairnfall.Sim;

public enum LockedAreaType { None = 0, Standard = 1, CaptureObjective = 2 }

public enum LockedAreaState { PreInitialDelayFight = 0, InitialDelay = 1, SpawnDelay = 2, SpawnFight = 3, Finished = 4 }

/// A room that closes behind the heroes until it is won.
public partial struct SimLockedArea
{
    /// Of the whole match.
    public int id;

    /// Its place among the areas of its module.
    public int lockedAreaIndex;
    public int globalModuleIndex;
    public LockedAreaType lockedAreaType;
    public FrameBool boss;
    public LockedAreaState state;
    public Fixed initialSpawnDelay;
    public Timer delayTimer;
    public FrameListPtr<SimSpawnWave> spawnWaves;

    /// The next wave to come.
    public int actualWaveIndex;
    public FrameBool wavesCompleted;
    public FrameBool isLooping;

    /// Every round brings enemies of a higher level.
    public FrameBool isProgressive;
    public int npcProgressiveLevel;

    /// Enemies of its waves and timed spawners that live.
    public int npcCount;

    /// 0 for no limit.
    public int maxNpcCount;

    /// 0 when its enemies see as far as they can.
    public Fixed forcedNPCVisionRange;
    public FrameListPtr<SimEnemySpawnPoint> timedSpawners;

    /// How many of them are used.
    public int timedSpawnCount;
    public FrameListPtr<int> chosenTimedSpawnerIndexes;
    public FrameBool scheduledTimedSpawners;
    public FrameListPtr<EntityHandle> gates;
}

public struct SimSpawnWave
{
    public FrameListPtr<SimEnemySpawnPoint> waveSpawners;
}

/// A spawner of a locked area while the match runs.
public partial struct SimEnemySpawnPoint
{
    /// In its module.
    public FixedVec3 point;
    public FixedQuat pointRotation;
    public FrameListPtr<SimSpawnPointWave> waves;

    /// The next entry of a timed spawner.
    public int actualWaveIndex;
    public int progressiveLevel;
    public int aggroTriggerId;
    public Fixed minInitialSpawnDelay, maxInitialSpawnDelay;
    public Timer timer;

    /// The next spawn was announced.
    public FrameBool isSpawnedDelayed;
    public FrameBool isCompleted;
}

public struct SimSpawnPointWave
{
    public SimEnemySpawnType type;

    // Seconds of pause after this entry of a timed spawner.
    public Fixed minWaveDelay, maxWaveDelay;
}

[Flags]
public enum EnemyOptions { Nothing = 0, IdleWithoutMovement = 1, Immune = 2 }

/// One kind of enemy that a spawner may choose.
public partial struct SimEnemySpawnType
{
    public NpcId id;
    public FrameBool isChampion;

    /// How often it is chosen, beside the others.
    public Fixed priority;
    public FrameBool isEmpty;
    public EnemyOptions enemyOptions;
}

public enum SpawnerType { None = 0, InitialSpawner = 1, WaveSpawner = 2, TimedSpawner = 3 }

/// The enemy belongs to a locked area.
public partial struct LockedAreaEnemy : IComponent
{
    public int lockedAreaId;
    public SpawnerType spawnerType;
}
