namespace Cairnfall.Sim;

public struct EnemySpawnPointData
{
    public FixedVec3 point;
    public FixedQuat pointRotation;

    /// <summary>One entry per wave, or per enemy of a timed spawner. An initial spawner has one, with the kinds to choose from.</summary>
    public List<EnemySpawnWaveData> spawnWaves;

    /// <summary>-1 for none.</summary>
    public int _lockedAreaId;

    /// <summary>-1 for none.</summary>
    public int _aggroTriggerId;

    /// <summary>Seconds before a timed spawner begins.</summary>
    public Fixed minInitalDelay, maxInitalDelay;

    public readonly int GetLockedAreaId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _lockedAreaId);
    public readonly int GetAggroTriggerId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _aggroTriggerId);
}

public struct EnemySpawnWaveData
{
    public List<SimEnemySpawnType> types;

    /// <summary>Pause after the entry.</summary>
    public int minSecondsWaveDelay, maxSecondsWaveDelay;
}
