namespace Cairnfall.Sim;

/// A spawner of a locked area while the match runs.
public struct SimEnemySpawnPoint
{
    /// The position in the module.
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

    /// Reads the authored data and substitutes disallowed kinds itself: the module's getters allocate, and looping rooms call this
    /// during the match.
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

    /// Seconds of pause after this entry of a timed spawner.
    public Fixed minWaveDelay, maxWaveDelay;
}
