namespace Cairnfall.Sim;

public enum LockedAreaType { None = 0, Standard = 1, CaptureObjective = 2 }

public enum LockedAreaState { PreInitialDelayFight = 0, InitialDelay = 1, SpawnDelay = 2, SpawnFight = 3, Finished = 4 }

/// <summary>A room that closes behind the heroes until it is won.</summary>
public partial struct SimLockedArea
{
    /// <summary>The match-wide id.</summary>
    public int id;

    /// <summary>The index among the areas of its module.</summary>
    public int lockedAreaIndex;
    public int globalModuleIndex;
    public LockedAreaType lockedAreaType;
    public LockedAreaState state;
    public Fixed initialSpawnDelay;
    public Timer delayTimer;
    public FrameListPtr<SimSpawnWave> spawnWaves;

    /// <summary>The next wave to come.</summary>
    public int actualWaveIndex;
    public FrameBool wavesCompleted;
    public FrameBool isLooping;

    /// <summary>Every round brings enemies of a higher level.</summary>
    public FrameBool isProgressive;
    public int npcProgressiveLevel;

    /// <summary>The number of living enemies from waves and timed spawners.</summary>
    public int npcCount;

    /// <summary>0 for no limit.</summary>
    public int maxNpcCount;

    /// <summary>How far its enemies see, in units; 0 or less leaves them the vision of their kind.</summary>
    public Fixed forcedNPCVisionRange;
    public FrameListPtr<SimEnemySpawnPoint> timedSpawners;

    /// <summary>How many of the timed spawners are used.</summary>
    public int timedSpawnCount;
    public FrameListPtr<int> chosenTimedSpawnerIndexes;
    public FrameBool scheduledTimedSpawners;
    public FrameListPtr<EntityHandle> gates;

    /// <summary>No rule reads it: a boss room is known by its module's type.</summary>
    public FrameBool boss;

    /// <summary>Creates the room with its waves already drawn.</summary>
    internal SimLockedArea(Frame frame, in LockedAreaData data, int moduleIndex, int areaIndex)
    {
        id = data.GetLockedAreaId(moduleIndex);
        lockedAreaIndex = areaIndex;
        globalModuleIndex = moduleIndex;
        maxNpcCount = data.maxNpcCount;
        timedSpawnCount = data.timedSpawnsCount;
        lockedAreaType = data.lockedAreaType;
        boss = data.boss;
        isLooping = data.isLooping;
        isProgressive = data.isProgressive;
        forcedNPCVisionRange = data.forcedNPCVisionRange;
        initialSpawnDelay = data.initialSpawnDelay;
        spawnWaves = frame.AllocateList<SimSpawnWave>(data.spawnWaves.Count).Ptr;
        timedSpawners = frame.AllocateList<SimEnemySpawnPoint>(data.timedSpawnsCount).Ptr;
        chosenTimedSpawnerIndexes = frame.AllocateList<int>(data.timedSpawnsCount).Ptr;
        gates = frame.AllocateList<EntityHandle>(2).Ptr;
        FillSpawnWaves(frame);
        FillTimedSpawners(frame);
    }

    /// <summary>The room is below its enemy cap.</summary>
    private readonly bool CanSpawn => maxNpcCount == 0 || npcCount < maxNpcCount;

    /// <summary>For an enemy that died or is shut out. One that was there from the start lowers the count but never raised it.</summary>
    internal void CountOut() => npcCount = int.Max(npcCount - 1, 0);

    /// <summary>An enemy that has left the room through a gate no longer counts.</summary>
    internal readonly bool HasLivingEnemies(Frame frame, SpawnerType? cameBy = null)
    {
        foreach (var enemy in frame.FilterAlive<LockedAreaEnemy>())
        {
            if (enemy.Value.lockedAreaId == id && (cameBy == null || enemy.Value.spawnerType == cameBy))
                return true;
        }
        return false;
    }

    /// <summary>The current offset of the room's module; zero when it is not loaded.</summary>
    private readonly IntVector3 GetOffset(Frame frame) =>
        frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, globalModuleIndex).offset;

    private readonly void Announce(Frame frame, in SimEnemySpawnPoint spawner, in SimEnemySpawnType type)
    {
        if (!type.isEmpty)
            frame.Events.PreSpawn(spawner.point + GetOffset(frame), frame.GlobalGameConfig.spawnDelay, type.id, type.isChampion);
    }

    /// <summary>An empty entry spawns nothing; only enemies that were created are counted.</summary>
    private void Spawn(Frame frame, in SimEnemySpawnPoint spawner, in SimEnemySpawnType type, SpawnerType by, int level)
    {
        if (type.isEmpty)
            return;
        var enemy = NpcSpawningSystem.SpawnNpc(
            frame, type, spawner.point, spawner.pointRotation, by, GetOffset(frame), id, spawner.aggroTriggerId, -1, level,
            forcedNPCVisionRange > 0 ? forcedNPCVisionRange : null);
        if (enemy.IsValid)
            npcCount++;
    }
}

public struct SimSpawnWave
{
    public FrameListPtr<SimEnemySpawnPoint> waveSpawners;
}
