namespace Cairnfall.Sim;

// Timed spawners bring one enemy after the other, each on its own timer.
public partial struct SimLockedArea
{
    internal void ChooseTimedSpawners(Frame frame)
    {
        scheduledTimedSpawners = true;
        var spawners = frame.JexResolveList(timedSpawners);
        var chosen = frame.JexResolveList(chosenTimedSpawnerIndexes);
        using var candidates = frame.Rent<int>();
        for (var index = 0; index < spawners.Count; index++)
        {
            if (frame.JexResolveList(spawners[index].waves).Count > 0)
                candidates.Add(index);
        }
        for (var place = 0; place < int.Min(timedSpawnCount, candidates.Count); place++)
        {
            var index = Draw(frame, candidates, place);
            chosen.Add(index);
            ref var spawner = ref spawners[index];
            spawner.timer.SetAndStartTimer(frame, frame.Rng.NextFixed(spawner.minInitialSpawnDelay, spawner.maxInitialSpawnDelay));
        }
    }

    internal void RunTimedSpawners(Frame frame)
    {
        var spawners = frame.JexResolveList(timedSpawners);
        foreach (var index in frame.JexResolveList(chosenTimedSpawnerIndexes))
        {
            ref var spawner = ref spawners[index];
            if (!spawner.timer.IsCountingCompleted(frame) || !CanSpawn)
                continue;
            if (spawner.isSpawnedDelayed)
                SpawnNext(frame, ref spawner);
            else
            {
                Announce(frame, spawner, frame.JexResolveList(spawner.waves)[spawner.actualWaveIndex].type);
                spawner.timer.SetAndStartTimer(frame, frame.GlobalGameConfig.spawnDelay);
            }
            spawner.isSpawnedDelayed = !spawner.isSpawnedDelayed;
        }
    }

    internal readonly bool AreTimedSpawnersCompleted(Frame frame)
    {
        var spawners = frame.JexResolveList(timedSpawners);
        foreach (var index in frame.JexResolveList(chosenTimedSpawnerIndexes))
        {
            if (!spawners[index].isCompleted)
                return false;
        }
        return true;
    }

    private void SpawnNext(Frame frame, ref SimEnemySpawnPoint spawner)
    {
        var entries = frame.JexResolveList(spawner.waves);
        var entry = entries[spawner.actualWaveIndex];
        Spawn(frame, spawner, entry.type, SpawnerType.TimedSpawner, spawner.progressiveLevel);
        var pause = frame.Rng.NextFixed(entry.minWaveDelay, entry.maxWaveDelay);
        spawner.actualWaveIndex++;
        if (spawner.actualWaveIndex == entries.Count && !isLooping)
        {
            spawner.isCompleted = true;
            spawner.timer.StopTimer();
            return;
        }
        if (spawner.actualWaveIndex == entries.Count)
        {
            spawner.actualWaveIndex = 0;
            spawner.progressiveLevel += isProgressive ? 1 : 0;
        }
        spawner.timer.SetAndStartTimer(frame, pause);
    }
}
