namespace Cairnfall.Sim;

/// Meteors that fall around the heroes.
public struct MeteorPerkSingleton : ISingletonComponent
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
