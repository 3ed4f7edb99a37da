namespace Cairnfall.Sim;

public struct EnemySpawnPointData
{
    public FixedVec3 point;
    public FixedQuat pointRotation;

    /// One entry for each wave, or for each enemy of a timed spawner. An initial spawner has one, which lists the kinds to choose from.
    public List<EnemySpawnWaveData> spawnWaves;

    /// -1 for none.
    public int _lockedAreaId;

    /// -1 for none.
    public int _aggroTriggerId;

    /// Seconds before a timed spawner begins.
    public Fixed minInitalDelay, maxInitalDelay;

    public readonly int GetLockedAreaId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _lockedAreaId);
    public readonly int GetAggroTriggerId(int moduleIndex) => FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _aggroTriggerId);
}

public struct EnemySpawnWaveData
{
    public List<SimEnemySpawnType> types;

    /// Pause after the entry.
    public int minSecondsWaveDelay, maxSecondsWaveDelay;
}
