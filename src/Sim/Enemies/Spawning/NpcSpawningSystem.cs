namespace Cairnfall.Sim;

/// <summary>Spawns enemies at the spawn points of the map.</summary>
public sealed class NpcSpawningSystem : SignalOnlySystem, ISignalDynamicMapReloaded
{
    public override void OnInit(Frame frame) => SpawnInitialEnemies(frame, frame.Global.DynamicMapData);

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) => SpawnInitialEnemies(frame, dynamicMap);

    /// <summary>Only newly loaded modules spawn.</summary>
    private static void SpawnInitialEnemies(Frame frame, in DynamicMapData map)
    {
        foreach (var module in frame.JexResolveList(map.modules))
        {
            if (!module.isNewLoaded)
                continue;
            var index = module.globalModuleIndex;
            foreach (var (place, spawner) in module.GetModuleConfig(frame).GetInitialEnemySpawnPoints(frame).Index())
            {
                SpawnNpc(
                    frame, GetNpcType(frame, spawner.spawnWaves[0].types), spawner.point, spawner.pointRotation, SpawnerType.InitialSpawner,
                    module.offset, spawner.GetLockedAreaId(index), spawner.GetAggroTriggerId(index),
                    FrameUtils.ConvertLocalIndexToGlobal(index, place));
            }
        }
    }

    /// <summary>Chooses a kind by priority with one draw; null for an empty list.</summary>
    public static SimEnemySpawnType? GetNpcType(Frame frame, List<SimEnemySpawnType> types)
    {
        Fixed all = 0;
        foreach (var type in types)
            all += type.priority;
        if (types.Count == 0 || all < 0)
            return null;
        if (all == 0)
            return types[frame.Rng.NextInt(0, types.Count)];
        var draw = frame.Rng.NextFixed(0, all);
        foreach (var type in types)
        {
            // A draw of 0 must not choose a kind with priority 0.
            draw -= type.priority;
            if (draw < 0)
                return type;
        }
        return types[^1];
    }

    /// <summary>
    /// The position is module-local, the ids are match-wide. The level is added to that of the module. Returns None when no enemy was
    /// created.
    /// </summary>
    public static EntityHandle SpawnNpc(
        Frame frame, SimEnemySpawnType? type, FixedVec3 position, FixedQuat rotation, SpawnerType spawnerType, IntVector3 moduleOffset,
        int lockedAreaId, int aggroTriggerId, int spawnPointIndex, int? level = null, Fixed? forcedVision = null)
    {
        if (type is not { } who)
            return EntityHandle.None;
        var aggro = new AggroData
        {
            aggroTriggerId = aggroTriggerId,
            isAggressive = aggroTriggerId < 0 || AggroTriggerSystem.IsTriggerEnabled(frame, aggroTriggerId),
        };
        var entity = NpcFactory.CreateNpc(
            frame, who.id, who.isChampion, position + moduleOffset, rotation, aggro, null, level, forcedVision);
        if (!entity.IsValid)
        {
            SimLog.LogError($"NPC factory couldn't create NPC with id '{who.id}. ");
            return EntityHandle.None;
        }
        if (lockedAreaId >= 0)
            frame.Set(entity, new LockedAreaEnemy { lockedAreaId = lockedAreaId, spawnerType = spawnerType });
        frame.Get<Npc>(entity).spawnPointIndex = spawnPointIndex;
        ApplyOptions(frame, entity, who, aggro.isAggressive);
        return entity;
    }

    /// <summary>These modifiers end when the enemy wakes, see Npc.RemoveNpcOptions.</summary>
    private static void ApplyOptions(Frame frame, EntityHandle entity, in SimEnemySpawnType kind, bool isAggressive)
    {
        if (!frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            return;
        if (!isAggressive && kind.HasIdleWithoutMovement)
            modifiers.Value.ActivateModifier(frame, ModifierType.SteeringDisabled, 0);
        if (kind.IsImmune)
            Npc.MakeImmune(frame, entity);
    }
}
