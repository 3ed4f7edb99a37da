namespace Cairnfall.Sim;

public enum WorldPerkId
{
    None = 0,
    NormalWorld = 1,
    CratesWithSkeletons = 2,
    ProjectileSpeedDecrease = 3,
    CratesLikeBarrels = 4,
    EnemiesExplodeLikeBarrels = 5,
    IncreaseEnemiesSpeed = 6,
    FragileLife = 7,
    StrongHeart = 8,
    MoreLoot = 9,
    Meteor = 10,
    ImpNpcSpawning = 11,
    HeroLink = 12,
    TimedGameplay = 13,
}

/// A burning line between every two heroes.
public partial struct HeroLinkPerkSingleton : ISingletonComponent
{
    [WorldPosition] public FixedVec3 heroPosition;
    public FrameBool isActive;
    public FrameListPtr<ConnectedEntitiesStruct> connections;

    public AssetId<EntityTemplate> connectionAssetEntity;

    /// Heroes farther apart are not linked.
    public Fixed maxDistance;
    public Fixed damage;
    public Fixed width;
    public Fixed outOffset;
    public FrameBool connectionBlocked;

    // The two sides of a link.
    public PhysicQueryIndex leftPhysicIndex;
    public PhysicQueryIndex rightPhysicIndex;
    public Fixed damageInterval;
}

public struct ConnectedEntitiesStruct
{
    /// The link itself.
    public EntityHandle connectionEntity;
    public EntityHandle firstEntity;
    public EntityHandle secondEntity;
    public FrameBool activeConnection;
}

public partial struct HeroLink : IComponent
{
    public ConnectedEntitiesStruct connectedEntitiesStruct;

    /// From hero to hero.
    public Fixed distance;
    public Timer attackTimer;
    public FrameBool canDealDamage;
}

/// Meteors that fall around the heroes.
public partial struct MeteorPerkSingleton : ISingletonComponent
{
    public PhysicQueryIndex physicIndex;
    [WorldPosition] public FixedVec3 meteorPosition;
    public Fixed sphereRadius;

    /// When the present wait began; 0 while nothing falls in this match.
    public Fixed timeStamp;

    public AssetId<EntityTemplate> meteorAssetEntity;
    public FrameListPtr<EntityHandle> heroRefs;
    public FrameListPtr<MeteorSpawnData> meteorSpawns;
    public SimRandom RngSession;

    /// Seconds until the next wave.
    public Fixed randomWaitingCooldown;

    /// How far from a hero one may fall.
    public Fixed spawnRange;
    public Fixed damage;
    public Fixed pushMomentum, pushTime;
    public Fixed collisionRadius;
    public Fixed waitingCooldownMin, waitingCooldownMax;
    public Fixed fallingDurationMin, fallingDurationMax;
    public Fixed startMeteorDelay;
    public FrameBool fallingActivated;
}

public struct MeteorSpawnData
{
    [WorldPosition] public FixedVec3 spawnCenter;
    public Fixed spawnRadius;
}

/// One imp that appears some time during the match.
public partial struct ImpNPCPerkSingleton : ISingletonComponent
{
    public PhysicQueryIndex physicIndex;
    [WorldPosition] public FixedVec3 impNpcPosition;
    public Fixed sphereRadius;

    /// When the present wait began.
    public Fixed timeStamp;
    public AssetId<EntityTemplate> impNpcAssetEntity;
    public EntityHandle heroEntity;
    public SimRandom RngSession;

    /// Seconds until the next attempt.
    public Fixed randomWaitingCooldown;
    public FrameBool wasSpawned;
    public int testSpawnTry;

    /// How far from the hero it may appear.
    public Fixed spawnRange;
    public Fixed waitingCooldownMin, waitingCooldownMax;
}

/// The match is lost when its time runs out.
public partial struct TimedGameplayPerkSingleton : ISingletonComponent
{
    /// When the delay or the countdown began; 0 while neither runs.
    public Fixed timeStamp;

    /// Length of the countdown in seconds.
    public Fixed timeToCount;

    /// Counted so far.
    public Fixed currentTime;

    /// Length of the delay before the countdown.
    public Fixed timeToStart;
    public FrameBool perkActive;
}
