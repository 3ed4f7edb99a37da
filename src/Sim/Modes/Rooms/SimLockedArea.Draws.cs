using System.Runtime.InteropServices;

namespace Cairnfall.Sim;

// Draws in advance which spawners take part in each wave and which kinds they bring.
public partial struct SimLockedArea
{
    /// <summary>Draws the size of each wave, then a kind for every candidate spawner, then the spawners that take part.</summary>
    private readonly void FillSpawnWaves(Frame frame)
    {
        var module = GetModuleConfig(frame);
        var waves = frame.JexResolveList(spawnWaves);
        var sizes = module.lockedAreas[lockedAreaIndex].spawnWaves;
        for (var wave = 0; wave < sizes.Count; wave++)
        {
            var size = frame.Rng.NextIntInclusive(sizes[wave].spawnCountMin, sizes[wave].spawnCountMax);
            using var candidates = frame.Rent<SimEnemySpawnPoint>();
            foreach (ref readonly var spawner in CollectionsMarshal.AsSpan(module._enemyWaveSpawners))
            {
                if (IsMine(spawner) && wave < spawner.spawnWaves.Count && spawner.spawnWaves[wave].types.Count > 0)
                    candidates.Add(new SimEnemySpawnPoint(frame, spawner, globalModuleIndex));
            }
            size = int.Min(size, candidates.Count);
            var chosen = frame.AllocateList<SimEnemySpawnPoint>(size);
            for (var place = 0; place < size; place++)
                chosen.Add(Draw(frame, candidates, place));
            foreach (ref readonly var left in candidates.Items[size..])
                frame.JexFreeList(left.waves);
            if (size > 0)
                waves.Add(new SimSpawnWave { waveSpawners = chosen.Ptr });
            else
                frame.JexFreeList(chosen.Ptr);
        }
    }

    private readonly void FreeSpawnWaves(Frame frame)
    {
        var waves = frame.JexResolveList(spawnWaves);
        foreach (var wave in waves)
        {
            foreach (ref readonly var spawner in frame.JexResolveList(wave.waveSpawners))
                frame.JexFreeList(spawner.waves);
            frame.JexFreeList(wave.waveSpawners);
        }
        waves.Clear();
    }

    private readonly void FillTimedSpawners(Frame frame)
    {
        var spawners = frame.JexResolveList(timedSpawners);
        foreach (ref readonly var spawner in CollectionsMarshal.AsSpan(GetModuleConfig(frame)._timedSpawners))
        {
            if (IsMine(spawner))
                spawners.Add(new SimEnemySpawnPoint(frame, spawner, globalModuleIndex));
        }
    }

    /// <summary>One step of a shuffle: swaps a random candidate from `place` onward into `place` and returns it.</summary>
    private static T Draw<T>(Frame frame, RentedList<T> candidates, int place)
    {
        var drawn = frame.Rng.NextInt(place, candidates.Count);
        (candidates[place], candidates[drawn]) = (candidates[drawn], candidates[place]);
        return candidates[place];
    }

    private readonly bool IsMine(in EnemySpawnPointData spawner) => spawner.GetLockedAreaId(globalModuleIndex) == id;

    private readonly MapModuleConfig GetModuleConfig(Frame frame) =>
        frame.RuntimeConfig.proceduralMap.modules[globalModuleIndex].GetModuleConfig(frame);
}
