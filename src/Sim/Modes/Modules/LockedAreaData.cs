namespace Cairnfall.Sim;

public struct LockedAreaData
{
    public bool boss;
    public int _id;
    public List<SpawnWaveData> spawnWaves;

    /// <summary>In seconds.</summary>
    public Fixed initialSpawnDelay;
    public bool isProgressive;
    public bool isLooping;

    /// <summary>How many of its timed spawners are used.</summary>
    public int timedSpawnsCount;

    /// <summary>How many enemies of its waves and timed spawners may be alive at once; 0 for no limit.</summary>
    public int maxNpcCount;

    /// <summary>How far its enemies see, in units; 0 or less leaves them the vision of their kind.</summary>
    public Fixed forcedNPCVisionRange;
    public LockedAreaType lockedAreaType;

    public readonly int GetLockedAreaId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _id);
}

/// <summary>How many spawners take part in a wave.</summary>
public struct SpawnWaveData
{
    public int spawnCountMin, spawnCountMax;
}
