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

    /// How many enemies of its waves and timed spawners may be alive at once; 0 for no limit.
    public int maxNpcCount;

    /// How far its enemies see, in units; 0 or less leaves them the vision of their kind.
    public Fixed forcedNPCVisionRange;
    public LockedAreaType lockedAreaType;

    public readonly int GetLockedAreaId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _id);
}

/// How many spawners take part in a wave.
public struct SpawnWaveData
{
    public int spawnCountMin, spawnCountMax;
}
