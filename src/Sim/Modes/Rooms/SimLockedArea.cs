namespace Cairnfall.Sim;

public enum LockedAreaType { None = 0, Standard = 1, CaptureObjective = 2 }

public enum LockedAreaState { PreInitialDelayFight = 0, InitialDelay = 1, SpawnDelay = 2, SpawnFight = 3, Finished = 4 }

/// A room that closes behind the heroes until it is won.
public partial struct SimLockedArea
{
    /// The match-wide id.
    public int id;

    /// The index among the areas of its module.
    public int lockedAreaIndex;
    public int globalModuleIndex;
    public LockedAreaType lockedAreaType;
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

    /// The number of living enemies from waves and timed spawners.
    public int npcCount;

    /// 0 for no limit.
    public int maxNpcCount;

    /// How far its enemies see, in units; 0 or less leaves them the vision of their kind.
    public Fixed forcedNPCVisionRange;
    public FrameListPtr<SimEnemySpawnPoint> timedSpawners;

    /// How many of the timed spawners are used.
    public int timedSpawnCount;
    public FrameListPtr<int> chosenTimedSpawnerIndexes;
    public FrameBool scheduledTimedSpawners;
    public FrameListPtr<EntityHandle> gates;

    /// No rule reads it: a boss room is known by its module's type.
    public FrameBool boss;

    /// Creates the room with its waves already drawn.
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

    /// The room is below its enemy cap.
    private readonly bool CanSpawn => maxNpcCount == 0 || npcCount < maxNpcCount;

    /// For an enemy that has died or is shut out. One that was there from the beginning lowers the count although it never raised it.
    internal void CountOut() => npcCount = int.Max(npcCount - 1, 0);

    /// An enemy that has left the room through a gate no longer counts.
    internal readonly bool HasLivingEnemies(Frame frame, SpawnerType? cameBy = null)
    {
        foreach (var enemy in frame.FilterAlive<LockedAreaEnemy>())
        {
            if (enemy.Value.lockedAreaId == id && (cameBy == null || enemy.Value.spawnerType == cameBy))
                return true;
        }
        return false;
    }

    /// The current offset of the room's module; zero when it is not loaded.
    private readonly IntVector3 GetOffset(Frame frame) =>
        frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, globalModuleIndex).offset;

    private readonly void Announce(Frame frame, in SimEnemySpawnPoint spawner, in SimEnemySpawnType type)
    {
        if (!type.isEmpty)
            frame.Events.PreSpawn(spawner.point + GetOffset(frame), frame.GlobalGameConfig.spawnDelay, type.id, type.isChampion);
    }

    /// An empty entry spawns nothing; only enemies that were created are counted.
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
