namespace Cairnfall.Sim;

/// The Hunter's. Its special attack is a fan of arrows.
public partial struct SplitBow : IComponent
{
    /// Degrees from the first to the last arrow of the fan.
    public Fixed specialAttackAngle;
    public int specialAttackProjectileCount;

    /// Degrees around the aim in which a shot bends toward an enemy.
    public Fixed magnetAngle;
    public AssetId projectileConfigRef;
    public AssetId specialProjectileConfigRef;
}

/// The Warrior's.
public partial struct HeavySword : IComponent
{
    public Fixed specialAttackDamageModifier;
    public Fixed specialAttackStunDuration;
    public ConeQueries indexes;

    /// The step into the blow.
    public Fixed attackMoveDistance;
    public Fixed attackMoveSpeed;
    public Fixed attackMoveRangeMultiplier;
    public Fixed specialMovementLockDuration;
    public Fixed pushTime;

    /// From the start of a swing to its hit.
    public Timer attackDelayTimer;
    public EntityHandle potentialTarget;
    public HeavySwordAttackVariant basicAttack;
    public HeavySwordAttackVariant specialAttack;
}

public struct HeavySwordAttackVariant
{
    /// Degrees that the swing covers.
    public Fixed angle;
    public Fixed pushMomentum;
    public Fixed attackDelay;
    public int attackRaycastCount;
    public Fixed attackRaycastAngle;
}

/// The Shaman's.
public partial struct ShamanWand : IComponent
{
    public Fixed magnetAngle;
    public AssetId projectileConfigRef;

    // Templates may fill these; no rule asks for them.
    public Timer timer;
    public FrameBool isAttacking;
    public int shardCount;
    public int maxShardCountPerAttack;
    public FixedVec3 defaultSpawnPos;
}
