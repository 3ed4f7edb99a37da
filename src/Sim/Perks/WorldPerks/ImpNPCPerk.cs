namespace Cairnfall.Sim;

/// One imp that appears some time during the match.
public struct ImpNPCPerkSingleton : ISingletonComponent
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
