namespace Cairnfall.Sim;

/// Puts enemies where the map wants them.
public sealed class NpcSpawningSystem : SignalOnlySystem, ISignalDynamicMapReloaded
{
    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }

    /// One of the kinds, by their priorities; none out of none. Draws once.
    public static SimEnemySpawnType? GetNpcType(Frame frame, List<SimEnemySpawnType> types) =>
        throw new NotImplementedException("who comes");

    /// The place lies in the module, the numbers belong to the match.
    public static void SpawnNpc(
        Frame frame, SimEnemySpawnType? type, FixedVec3 position, FixedQuat rotation, SpawnerType spawnerType, IntVector3 moduleOffset,
        int lockedAreaId, int aggroTriggerId, int spawnPointIndex, int? level = null, Fixed? forcedVision = null) =>
        throw new NotImplementedException("enemies");
}
