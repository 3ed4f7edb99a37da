namespace Cairnfall.Sim;

public partial struct SimLockedArea
{
    /// With its waves drawn, ready for the heroes.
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

    /// The cap holds.
    private readonly bool CanSpawn => maxNpcCount == 0 || npcCount < maxNpcCount;

    /// Who has left the room by a gate is not one of them any more.
    internal readonly bool HasLivingEnemies(Frame frame, SpawnerType? cameBy = null)
    {
        foreach (var enemy in frame.FilterAlive<LockedAreaEnemy>())
        {
            if (enemy.Value.lockedAreaId == id && (cameBy == null || enemy.Value.spawnerType == cameBy))
                return true;
        }
        return false;
    }

    /// Where its module lies now; zero when it is not loaded.
    private readonly IntVector3 GetOffset(Frame frame) =>
        frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, globalModuleIndex).offset;

    private readonly void Announce(Frame frame, in SimEnemySpawnPoint spawner) =>
        frame.Events.PreSpawn(spawner.point + GetOffset(frame), frame.GlobalGameConfig.spawnDelay);

    /// Nobody comes for an empty entry, and only who came is counted.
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
