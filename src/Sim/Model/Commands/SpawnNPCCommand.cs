/*
 * Spawns the requested enemy at existing spawners around the sender's hero instead of at a free
 * position. Execute first makes sure that the kind has a config, then walks the modules of the
 * dynamic map and passes the wave spawners and the initial spawners of each to SpawnAt. That
 * method picks those in reach and borrows their options, area and trigger.
 */
namespace Cairnfall.Sim;

/// <summary>For developers: an enemy of a chosen kind at every spawner near the sender's hero.</summary>
public sealed class SpawnNPCCommand : KelSimulationCommand
{
    private static readonly Fixed Reach = 10;

    public NpcId npcType;
    public bool isChampion;

    public override void Serialize(SimBitStream stream)
    {
        stream.Serialize(ref npcType);
        stream.Serialize(ref isChampion);
    }

    public override void Execute(Frame frame, int playerIndex)
    {
        if (frame.Find(frame.GlobalGameConfig.allNpcsCollection)?.GetNpcConfig(npcType, isChampion) == null)
        {
            SimLog.LogError(frame, $"[SpawnNPCCommand] Missing npc '{npcType}' config.");
            return;
        }
        // Without a hero there is no centre to measure from, and the module list must not be null
        // when it is resolved below.
        if (!frame.TryGet<SimTransform>(GetPlayerEntity(frame, playerIndex), out var hero) || frame.Global.DynamicMapData.modules.IsNull)
            return;
        foreach (var module in frame.JexResolveList(frame.Global.DynamicMapData.modules))
        {
            var config = module.GetModuleConfig(frame);
            SpawnAt(frame, hero.Value.Position, module, config.GetEnemyWaveSpawners(frame), SpawnerType.WaveSpawner);
            SpawnAt(frame, hero.Value.Position, module, config.GetInitialEnemySpawnPoints(frame), SpawnerType.InitialSpawner);
        }
    }

    private void SpawnAt(Frame frame, FixedVec3 hero, DynamicMapModuleData module, List<EnemySpawnPointData> spawners, SpawnerType type)
    {
        // The index counts skipped spawners too, because it is turned into the global spawn point
        // index further down.
        for (var i = 0; i < spawners.Count; i++)
        {
            var spawner = spawners[i];
            // Spawner points are relative to their module, so the offset is added before
            // measuring; a distance of exactly 10 still counts. The pattern also skips spawners
            // whose waves, or whose first wave's types, are null or empty, since there would be no
            // options to borrow.
            if (FixedVec3.Distance(hero, spawner.point + module.offset) > Reach
                || spawner.spawnWaves is not [{ types: [var first, ..] }, ..])
                continue;
            // Kind and champion flag come from the command, only the options from the spawner's
            // first type.
            var kind = new SimEnemySpawnType { id = npcType, isChampion = isChampion, enemyOptions = first.enemyOptions };
            NpcSpawningSystem.SpawnNpc(
                frame, NpcSpawningSystem.GetNpcType(frame, [kind]), spawner.point, spawner.pointRotation, type, module.offset,
                spawner.GetLockedAreaId(module.globalModuleIndex), spawner.GetAggroTriggerId(module.globalModuleIndex),
                FrameUtils.ConvertLocalIndexToGlobal(module.globalModuleIndex, i));
        }
    }
}
