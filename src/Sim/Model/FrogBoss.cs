namespace Cairnfall.Sim;

public enum FrogBossAttackType { None = 0, Jump = 1 }

/// One frog of the family.
public partial struct FrogBossNpc : IComponent
{
    public PhysicQueryIndex attackQueryIndex;

    // Of its collider at full size.
    public Fixed defaultColliderSize;
    public Fixed defaultColliderHeight;

    /// 1 is full size.
    public Fixed bossSizePercent;
    public FrameBool awakeOnCreate;
    public FrogBossAttackType attackType;

    /// The element of the whole family.
    public DamageType type;
    public AssetId attackConfigRef;
    public AssetId projectileRef;
    public Fixed projectileAngleOffset;
    public FrameBool isAttacking;

    /// The container.
    public EntityHandle owner;
    public AssetId jumpConfig;
}

/// Holds the health of all frogs, those that are not born yet included.
public partial struct FrogBossNpcContainer : IComponent
{
    public EntityHandle bossRef;
    public Fixed tempHealth;

    /// How many times the first frog splits until its youngest.
    public int minionDepth;
    public DamageType type;
}

/// On every boss.
public partial struct BossComponent : IComponent;
