/*
 * Ties an enemy to a locked area and a kind of spawner; a temporary death removes the tie, while
 * the permanent death and respawn callbacks change nothing.
 */
namespace Cairnfall.Sim;

public enum SpawnerType { None = 0, InitialSpawner = 1, WaveSpawner = 2, TimedSpawner = 3 }

public partial struct LockedAreaEnemy : IComponent, ICharacterLifecycle
{
    public int lockedAreaId;
    public SpawnerType spawnerType;

    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) { }
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => frame.Remove<LockedAreaEnemy>(entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}
