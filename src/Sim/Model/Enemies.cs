namespace Cairnfall.Sim;

/// Values above 900 never stand in for another kind; from 1000 on they are bosses.
public enum NpcId
{
    Skeleton = 0,
    SkeletonMage = 1,
    SpearMan = 2,
    Sniper = 3,
    Giant = 4,
    BallisticMan = 5,
    Kamikaze = 6,
    Lancer = 7,
    Assassin = 8,
    Shield = 9,
    Shaman = 10,
    KurhanSpawnerNpc = 11,
    Treant = 13,
    FrogBoss = 999,
    TrollBoss = 1001,
    FrogBossContainer = 10002,
    IMP = 10003,
}

/// What all enemies share, and the allies of heroes with them. The kind's own component lies beside it.
public partial struct Npc : IComponent
{
    public AssetId<NpcConfig> npcConfig;

    /// Counts enemies of the match in the order of their creation, from 0.
    public int npcIndex;
    public EntityHandle entityRef;
    public SimRandom npcRNG;
    public int npcLevel;
    public DamageSensorData damageSensorData;
    public Timer attackCooldownTimer;
    public AttackingData attackingData;
    public TargetMemory targetMemory;
    public Fixed damage;

    /// From its position to the point where its attacks begin. Does not turn with it.
    public FixedVec3 weaponOffset;
    public FrameBool isChampion;
    public AggroData aggroData;

    /// Counts spawn points of the whole match, see FrameUtils; -1 for who came from elsewhere.
    public int spawnPointIndex;

    /// Its first attack was announced.
    public FrameBool firstOffenceReported;
    public FrameBool isForcedVision;

    /// -1 when nobody forces one.
    public Fixed forcedVisionValue;

    /// Regions of the walkable mesh that it may use.
    public int navMeshMask;
    public ModifierType elementalType;
}

public struct DamageSensorData
{
    /// Simulation time of the latest hit, by whoever dealt it.
    public FrameDictionaryPtr<EntityHandle, Fixed> damageSources;
}

public struct AttackingData
{
    [WorldPosition] public NullVector3 targetPosition;
    public FixedVec3 dirToTarget;
    public EntityHandle target;
    public Timer dealDamageDelayTimer;
    public Timer delayOnExitAttackTimer;
}

public struct TargetMemory
{
    public EntityHandle target;
    [WorldPosition] public FixedVec3 lastKnowPosition;
}

public struct AggroData
{
    public FrameBool isAggressive;

    /// Which trigger of the match wakes it; negative for none.
    public int aggroTriggerId;
}

/// Of the lancer and the troll.
public struct ChargeData
{
    /// Who was hit already: everybody is hit once in a charge.
    public FrameHashSetPtr<EntityHandle> heroAfterDamage;

    /// How far the charge runs past its target.
    public Fixed chargeOvershoot;
    public Fixed chargeDuration;
}

/// Came out of a crate.
public partial struct CrateNpc : IComponent;

public partial struct MinionNpc : IComponent
{
    /// The enemy that called it.
    public EntityHandle owner;
}

/// Its corpse explodes.
public partial struct ExplosiveCorpse : IComponent
{
    public Fixed radius;
}
