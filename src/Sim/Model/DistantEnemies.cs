namespace Cairnfall.Sim;

// They fight from afar or let others fight.

public partial struct SkeletonMageNpc : IComponent
{
    public Fixed range;
    public AssetId projectileAssetRef;
}

public partial struct SniperNpc : IComponent
{
    public Fixed range;
    public AssetId projectileAssetRef;
}

public enum ShamanNpcAttackType { None = 0, Spawn = 1, Projectile = 2 }

public partial struct ShamanNpc : IComponent
{
    public Fixed range;
    public AssetId projectileAssetRef;
    public int maxMinionsAlive;

    /// At one call.
    public int minionsSpawnCount;
    public FrameHashSetPtr<EntityHandle> spawned;
    public ShamanNpcAttackType attackType;
    public Timer spawnCooldownTimer;
    public Fixed spawnCooldown;
    public Fixed minionsSpawnRange;
    public Fixed spawningTime;

    /// Its minions rise around its prey instead of around itself.
    public FrameBool spawnCloseToTarget;
}

public partial struct BallisticManNpc : IComponent
{
    public Fixed range;

    /// Of one impact.
    public Fixed radius;

    /// Of the place on which all its pots come down.
    public Fixed wholeAoeRadius;
    public int projectilesCount;
    public AssetId projectileAssetRef;
}

public partial struct TreantNpc : IComponent
{
    public Fixed delay;
    public PhysicQueryIndex attackQueryIndex;
    public Fixed range;
}

public partial struct KurhanSpawnerNpc : IComponent
{
    public int maxMinionsAlive;
    public Timer spawnCooldownTimer;
    public Fixed attackCooldown;
    public Fixed minionsSpawnRange;
    public Fixed spawningTime;
    public EntityHandle lastSpawnedRef;
    public NpcId spawnNpcId;
}

public partial struct ImpNpc : IComponent;

/// Which element the enemies of each module carry.
public partial struct ElementalNpcSingleton : ISingletonComponent
{
    /// Values of ModifierType, by the module's place in the match.
    public FrameDictionaryPtr<int, int> moduleModifiersData;
    public SimRandom rng;
}
