/*
 * Takes an entity from the pool and readies it for a new life. The overload by NpcId looks up the
 * configs and calls the other one, which restarts the AI, places the entity, begins its Npc data,
 * sets up the body and drops, and only then announces it. Pooled entities can carry state from
 * earlier use, so the steps overwrite or remove it.
 */
namespace Cairnfall.Sim;

/// <summary>Creates enemies and the allies of heroes. No other code does.</summary>
public static class NpcFactory
{
    private static readonly int EnemyLayer = GameLayers.Table.IndexOf("NPC");

    /// <summary>
    /// Returns None when the kind has no template. Without a forced level the enemy gets the level of its module; the progressive level
    /// is added to that.
    /// </summary>
    public static EntityHandle CreateNpc(
        Frame frame, NpcId npcId, bool isChampion, FixedVec3 position, FixedQuat rotation, AggroData aggroData,
        int? forcedLevel = null, int? progressiveLevel = null, Fixed? forcedVision = null) =>
        CreateNpc(
            frame, frame.GetNpcConfig(npcId, isChampion), frame.GetNpcDropConfig(npcId, isChampion), position, rotation, aggroData,
            forcedLevel, progressiveLevel, forcedVision);

    public static EntityHandle CreateNpc(
        Frame frame, NpcConfig config, DropConfig? dropConfig, FixedVec3 position, FixedQuat rotation, AggroData aggroData,
        int? forcedLevel = null, int? progressiveLevel = null, Fixed? forcedVision = null)
    {
        var entity = EntityPoolSystem.GetEntityFromPool(frame, config.prototype);
        // An entity without an Npc component ends the call here, before any signal, so callers
        // must be ready for None.
        if (!frame.TryGet<Npc>(entity, out var npc))
            return EntityHandle.None;
        ref var transform = ref frame.Get<SimTransform>(entity);
        BeginThinking(frame, entity);
        // Has to precede SetUpBody, which copies the position as spawn point, and the signal,
        // whose handler in ElementalNpcsSystem finds the module by it.
        transform = new SimTransform { Position = position, Rotation = rotation };
        npc.Value.Begin(frame, entity, config, GetNpcLevel(frame, position, forcedLevel, progressiveLevel), aggroData, forcedVision);
        // Reads npcLevel for the health, so Begin has to run first.
        SetUpBody(frame, entity, config, npc.Value.npcLevel);
        if (dropConfig != null)
            frame.Set(entity, new DropComponent { dropConfig = dropConfig });
        // Raised once config, position and modifiers are in place, because ElementalNpcsSystem
        // reads them in its handler and writes the element into npc.
        frame.Signals.NpcInitialized(entity, ref npc.Value);
        frame.Events.NpcInitialized(entity);
        return entity;
    }

    /// <summary>Draws twice from the match's generator.</summary>
    public static int GetLevelForNpc(Frame frame, FixedVec3 position) => frame.GetVariableDifficultyLevel(position);

    public static int GetProgressiveLevelForNpc(Frame frame, FixedVec3 position, int progressiveLevel) =>
        progressiveLevel + GetLevelForNpc(frame, position);

    /// <summary>
    /// A progressive level wins over a forced one: 2 on top of a drawn level of 5 gives 7, even if
    /// 10 is forced. A forced level alone skips the draws, which changes what the match's generator
    /// yields next.
    /// </summary>
    private static int GetNpcLevel(Frame frame, FixedVec3 position, int? forcedLevel, int? progressiveLevel) =>
        progressiveLevel is { } above ? GetProgressiveLevelForNpc(frame, position, above) : forcedLevel ?? GetLevelForNpc(frame, position);

    /// <summary>An enemy taken from the pool starts afresh: its graph, blackboard and path are reset.</summary>
    private static void BeginThinking(Frame frame, EntityHandle entity)
    {
        frame.Remove<PatrolPathfindingMemory>(entity);
        frame.Remove<JumpTargetMemory>(entity);
        if (frame.TryGet<NavPathfinder>(entity, out var pathfinder))
            pathfinder.Value.Stop(frame, entity);
        if (!frame.TryGet<AI>(entity, out var ai) || !frame.TryGet<StateMachineAgent>(entity, out var agent))
            return;
        ai.Value.updatePeriod = HfsmUpdateSystem.UpdatePeriod;
        // The first use needs full initialisation; a reused entity gets a fresh blackboard, then
        // its graph is forced back to the initial state.
        if (ai.Value.IsAiNotInitialized)
        {
            ai.Value.InitializeAI(frame, entity);
            return;
        }
        AI.InitializeBlackboard(frame, entity);
        agent.Value.ForceInitialState(frame, entity, new AIContext(frame, entity));
    }

    /// <summary>
    /// LivingObject and MovingObject are fetched without a check, so the prototype must have them;
    /// AI, collider and modifiers are optional.
    /// </summary>
    private static void SetUpBody(Frame frame, EntityHandle entity, NpcConfig config, Fixed level)
    {
        if (frame.TryGet<AI>(entity, out var ai))
            ai.Value.spawnPoint = frame.Get<SimTransform>(entity).Position;
        if (frame.TryGet<SimCollider>(entity, out var collider))
            collider.Value.Layer = EnemyLayer;
        frame.Get<LivingObject>(entity).Initialize(frame, config.GetHealthValue(level));

        ref var mover = ref frame.Get<MovingObject>(entity);
        // Clears the direction left from an earlier life.
        mover.standardMovement.currentDirAfterLerp = FixedVec2.Zero;
        mover.standardMovement.baseSpeed = config.movementData.maxMovementSpeed;
        mover.standardMovement.baseAcceleration = config.movementData.acceleration;
        mover.gravitionalMovement.freeFallSpeed = config.movementData.freeFallSpeed;

        if (!frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            return;
        foreach (var resistance in config.resistances)
            modifiers.Value.ActivateResistance(frame, resistance, ParameterType.Entity);
    }
}
