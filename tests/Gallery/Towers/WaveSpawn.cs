/*
 * Releases copies of an enemy template from one point at a steady interval, in a routine that
 * starts with the object and ends when the count reaches WaveSize.
 */
using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.Gallery.Towers;

/// <summary>Sends `WaveSize` enemies along the way points, one after the other.</summary>
internal sealed class WaveSpawn : Behaviour
{
    public required int WaveSize { get; init; }
    public required Template EnemyTemplate { get; init; }
    public required Vector3 SpawnPoint { get; init; }
    public required Vector3[] WayPoints { get; init; }

    // In seconds.
    public float StartTime { get; init; }
    public float EnemyInterval { get; init; }

    /// <summary>
    /// Counts the enemies sent so far, not those alive, so it does not fall when one dies.
    /// </summary>
    public int EnemyCount { get; private set; }

    protected override void OnStart() => StartRoutine(Spawn());

    private IEnumerable<Wait> Spawn()
    {
        yield return Wait.Seconds(StartTime);
        while (EnemyCount < WaveSize)
        {
            EnemyCount++;
            var enemy = EnemyTemplate.Copy();
            enemy.Position = SpawnPoint;
            // Set before the routine waits again, because EnemyMain takes an empty path for a
            // finished one.
            enemy.Get<EnemyMain>()!.Waypoints = WayPoints;
            yield return Wait.Seconds(EnemyInterval);
        }
    }
}
