namespace Cairnfall.Sim;

public enum FrogBossAttackType { None = 0, Jump = 1 }

/// One frog of the family.
public struct FrogBossNpc : IComponent
{
    public PhysicQueryIndex attackQueryIndex;

    // The collider's dimensions at full size.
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

    /// The entity with the FrogBossNpcContainer.
    public EntityHandle owner;
    public AssetId jumpConfig;
}
