namespace Cairnfall.Sim;

public struct LockedAreaData
{
    public bool boss;
    public int _id;
    public List<SpawnWaveData> spawnWaves;

    /// In seconds.
    public Fixed initialSpawnDelay;
    public bool isProgressive;
    public bool isLooping;

    /// How many of its timed spawners are used.
    public int timedSpawnsCount;

    /// Alive at once; 0 for no limit.
    public int maxNpcCount;

    /// 0 or less when its enemies see as far as they can.
    public Fixed forcedNPCVisionRange;
    public LockedAreaType lockedAreaType;

    public readonly int GetLockedAreaId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _id);
}

/// How many spawners take part in a wave.
public struct SpawnWaveData
{
    public int spawnCountMin, spawnCountMax;
}
