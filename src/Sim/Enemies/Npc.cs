namespace Cairnfall.Sim;

/// <summary>The component shared by all enemies and by the allies of heroes. The kind's own component is on the same entity.</summary>
public partial struct Npc : IComponent, ICharacterLifecycle
{
    /// <summary>How many times as large as others of its kind a champion is drawn. Its collider is not larger.</summary>
    public static readonly Fixed ChampionSize = Fixed.Ratio(16, 10);

    public AssetId<NpcConfig> npcConfig;

    /// <summary>Counts enemies of the match in the order of their creation, from 0.</summary>
    public int npcIndex;
    public EntityHandle entityRef;
    public SimRandom npcRNG;
    public int npcLevel;
    public DamageSensorData damageSensorData;
    public Timer attackCooldownTimer;
    public AttackingData attackingData;
    public TargetMemory targetMemory;
    public Fixed damage;

    /// <summary>From the enemy's position to the point where its attacks begin. Not rotated with the enemy.</summary>
    public FixedVec3 weaponOffset;
    public FrameBool isChampion;
    public AggroData aggroData;

    /// <summary>The match-wide index of its spawn point, see FrameUtils; -1 when it did not come from one.</summary>
    public int spawnPointIndex;

    /// <summary>EventNpcFirstOffence has been raised in this life.</summary>
    public FrameBool firstOffenceReported;
    public FrameBool isForcedVision;

    /// <summary>-1 when no vision range is forced.</summary>
    public Fixed forcedVisionValue;

    /// <summary>Regions of the walkable mesh that it may use.</summary>
    public int navMeshMask;
    public ModifierType elementalType;

    /// <summary>The offset is not rotated with the enemy.</summary>
    public readonly FixedVec3 GetGlobalWeaponPosition(Frame frame) => frame.Get<SimTransform>(entityRef).Position + weaponOffset;

    public readonly void AddDamageSource(Frame frame, EntityHandle source) =>
        frame.Resolve(damageSensorData.damageSources).Set(source, frame.Global.simulationTime);

    /// <summary>Draws a walkable point near the centre at which to summon something. Logs and returns false when there is none.</summary>
    public bool TryDrawSpawnPosition(Frame frame, FixedVec3 center, Fixed radius, out FixedVec3 position)
    {
        position = FixedVec3.Zero;
        if (frame.GetNavMesh() is { } mesh && mesh.TryGetRandom(center, radius, ref npcRNG, navMeshMask, out position))
            return true;
        SimLog.Log("Can't find random spawn position, can't spawn");
        return false;
    }

    /// <summary>Protects a sleeping enemy from damage and from auto-aim, until RemoveNpcOptions.</summary>
    public static void MakeImmune(Frame frame, EntityHandle entity)
    {
        if (!frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            return;
        modifiers.Value.ActivateModifier(
            frame, ModifierType.Immune, 0, (ParameterType.Entity, entity.Index), (ParameterType.EntityVersion, entity.Version));
        frame.Set(entity, new NonTargetableObject());
    }

    /// <summary>Ends the modifiers that hold and protect a sleeping enemy.</summary>
    public static void RemoveNpcOptions(Frame frame, EntityHandle entity)
    {
        if (!frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            return;
        modifiers.Value.DeactivateModifierManually(frame, ModifierType.SteeringDisabled);
        modifiers.Value.DeactivateModifierManually(frame, ModifierType.Immune);
        frame.Remove<NonTargetableObject>(entity);
    }

    /// <summary>Resets the component for a new spawn. The target memory is kept.</summary>
    internal void Begin(Frame frame, EntityHandle entity, NpcConfig config, int level, AggroData aggro, Fixed? forcedVision)
    {
        npcConfig = config;
        isChampion = config.isChampion;
        elementalType = ModifierType.None;
        npcIndex = frame.Global.totalNpcCount++;
        npcRNG = new SimRandom(frame.RuntimeConfig.Seed + npcIndex);
        entityRef = entity;
        aggroData = aggro;
        npcLevel = level;
        attackCooldownTimer.SetAndStartTimer(frame, config.GetAttackCooldownValue(level));
        frame.Resolve(damageSensorData.damageSources).Clear();
        weaponOffset = config.weaponOffset;
        spawnPointIndex = -1;
        isForcedVision = forcedVision != null;
        forcedVisionValue = forcedVision ?? -1;
        navMeshMask = (int)NavMeshHelper.GetMaskByNpcType(config.npcId);
        var settings = AiConfigAPI.Of(frame, entity);
        attackingData.delayOnExitAttackTimer.SetTimer(settings.GetFixedValue("DelayOnExistAttack"));
        attackingData.dealDamageDelayTimer.SetTimer(settings.GetFixedValue("DealDamageDelay"));
    }

    public void OnPermanentDeath(Frame frame, EntityHandle entity) => OnDeath(frame, entity);
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => OnDeath(frame, entity);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    private void OnDeath(Frame frame, EntityHandle entity)
    {
        attackCooldownTimer.StopTimer();
        attackingData.target = EntityHandle.None;
        attackingData.targetPosition = default;
        attackingData.dealDamageDelayTimer.StopTimer();
        attackingData.delayOnExitAttackTimer.StopTimer();
        firstOffenceReported = false;
        frame.Remove<NpcVisionSensorComponent>(entity);
        frame.Remove<LockedAreaEnemy>(entity);
        frame.Remove<DeathMark>(entity);
        frame.Remove<MinionNpc>(entity);
        frame.Remove<CrateNpc>(entity);
        frame.Remove<NonTargetableObject>(entity);
    }
}

public partial struct DamageSensorData
{
    /// <summary>Simulation time of the latest hit, by attacker.</summary>
    [Owned] public FrameDictionaryPtr<EntityHandle, Fixed> damageSources;
}

public partial struct AttackingData
{
    [WorldPosition] public NullVector3 targetPosition;
    public FixedVec3 dirToTarget;
    public EntityHandle target;
    public Timer dealDamageDelayTimer;
    public Timer delayOnExitAttackTimer;
}

public partial struct TargetMemory
{
    public EntityHandle target;
    [WorldPosition] public FixedVec3 lastKnowPosition;
}

public partial struct AggroData
{
    public FrameBool isAggressive;

    /// <summary>The match-wide id of the trigger that wakes the enemy; negative for none.</summary>
    public int aggroTriggerId;
}
