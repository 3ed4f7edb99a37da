namespace Cairnfall.Sim;

// Each wave spawns when the last enemy of the previous one has died.
public partial struct SimLockedArea
{
    /// <summary>Advances by at most one state per tick.</summary>
    internal void RunWaves(Frame frame)
    {
        switch (state)
        {
            case LockedAreaState.PreInitialDelayFight when !HasLivingEnemies(frame, SpawnerType.InitialSpawner):
                delayTimer.SetAndStartTimer(frame, initialSpawnDelay);
                state = LockedAreaState.InitialDelay;
                break;
            case LockedAreaState.InitialDelay when IsLastWaveOver(frame):
                wavesCompleted = true;
                break;
            case LockedAreaState.InitialDelay when delayTimer.IsCountingCompleted(frame) && CanSpawn:
                ScheduleWave(frame);
                break;
            case LockedAreaState.SpawnDelay when delayTimer.IsCountingCompleted(frame):
                SpawnWave(frame);
                break;
            case LockedAreaState.SpawnFight when !HasLivingEnemies(frame, SpawnerType.WaveSpawner):
                GoOn(frame);
                break;
        }
    }

    /// <summary>Starts the next loop with newly drawn waves, a level higher in a progressive room. Timed spawners keep running.</summary>
    internal void BeginAgain(Frame frame)
    {
        if (isProgressive)
            npcProgressiveLevel++;
        SimLog.Log(frame, $"Reset lockedArea {lockedAreaIndex} in module {globalModuleIndex}");
        wavesCompleted = false;
        actualWaveIndex = 0;
        FreeSpawnWaves(frame);
        FillSpawnWaves(frame);
        state = LockedAreaState.PreInitialDelayFight;
    }

    private readonly bool IsLastWaveOver(Frame frame) => actualWaveIndex >= frame.JexResolveList(spawnWaves).Count;

    /// <summary>The first wave waits while the room is at its enemy cap; a later wave is skipped instead.</summary>
    private void GoOn(Frame frame)
    {
        if (IsLastWaveOver(frame) || !CanSpawn)
        {
            wavesCompleted = true;
            return;
        }
        ScheduleWave(frame);
        frame.Events.WaveSpawned(actualWaveIndex);
    }

    private void ScheduleWave(Frame frame)
    {
        foreach (ref readonly var spawner in GetNextWave(frame))
            Announce(frame, spawner, frame.JexResolveList(spawner.waves)[actualWaveIndex].type);
        delayTimer.SetAndStartTimer(frame, frame.GlobalGameConfig.spawnDelay);
        state = LockedAreaState.SpawnDelay;
    }

    private void SpawnWave(Frame frame)
    {
        foreach (ref readonly var spawner in GetNextWave(frame))
            Spawn(frame, spawner, frame.JexResolveList(spawner.waves)[actualWaveIndex].type, SpawnerType.WaveSpawner, npcProgressiveLevel);
        state = LockedAreaState.SpawnFight;
        actualWaveIndex++;
    }

    private readonly FrameList<SimEnemySpawnPoint> GetNextWave(Frame frame) =>
        frame.JexResolveList(frame.JexResolveList(spawnWaves)[actualWaveIndex].waveSpawners);
}
