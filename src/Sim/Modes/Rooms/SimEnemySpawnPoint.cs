namespace Cairnfall.Sim;

/// <summary>A spawner of a locked area while the match runs.</summary>
public struct SimEnemySpawnPoint
{
    /// <summary>The position in the module.</summary>
    public FixedVec3 point;
    public FixedQuat pointRotation;
    public FrameListPtr<SimSpawnPointWave> waves;

    /// <summary>The next entry of a timed spawner.</summary>
    public int actualWaveIndex;
    public int progressiveLevel;
    public int aggroTriggerId;
    public Fixed minInitialSpawnDelay, maxInitialSpawnDelay;
    public Timer timer;

    /// <summary>The next spawn was announced.</summary>
    public FrameBool isSpawnedDelayed;
    public FrameBool isCompleted;

    /// <summary>
    /// Reads the authored data and substitutes disallowed kinds itself: the module's getters allocate, and looping rooms call this
    /// during the match.
    /// </summary>
    internal SimEnemySpawnPoint(Frame frame, in EnemySpawnPointData data, int moduleIndex)
    {
        point = data.point;
        pointRotation = data.pointRotation;
        aggroTriggerId = data.GetAggroTriggerId(moduleIndex);
        minInitialSpawnDelay = data.minInitalDelay;
        maxInitialSpawnDelay = data.maxInitalDelay;
        var entries = frame.AllocateList<SimSpawnPointWave>(data.spawnWaves.Count);
        waves = entries.Ptr;
        foreach (var entry in data.spawnWaves)
        {
            entries.Add(new SimSpawnPointWave
            {
                type = NpcSpawningSystem.GetNpcType(frame, entry.types) is { } type
                    ? type with { id = frame.ValidatePossibleNpcs(type.id) }
                    : SimEnemySpawnType.Empty,
                minWaveDelay = entry.minSecondsWaveDelay,
                maxWaveDelay = entry.maxSecondsWaveDelay,
            });
        }
    }
}

public struct SimSpawnPointWave
{
    public SimEnemySpawnType type;

    /// <summary>Seconds of pause after this entry of a timed spawner.</summary>
    public Fixed minWaveDelay, maxWaveDelay;
}
