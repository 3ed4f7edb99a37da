namespace Cairnfall.Sim;

public enum FrogBossAttackType { None = 0, Jump = 1 }

/// One frog of the family.
public partial struct FrogBossNpc : IComponent, ICharacterLifecycle
{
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

    /// The entity with the FrogBossNpcContainer.
    public EntityHandle owner;

    /// The spell whose effect is the landing.
    public AssetId jumpConfig;

    // No rule uses these: only the landing hurts.
    public PhysicQueryIndex attackQueryIndex;
    public FrameBool isAttacking;

    /// None for FrogBossAttackType.None.
    public static AssetId GetAttackConfigRef(NpcConfig npcConfig, FrogBossAttackType attackType) =>
        attackType == FrogBossAttackType.Jump ? npcConfig.relatedAssets.GetAsset("frogJumpAttackConfig") : AssetId.None;

    /// Null before the first leap is chosen.
    public readonly BossAttackConfig? GetCurrentAttack(Frame frame) => frame.Find<BossAttackConfig>(attackConfigRef);

    /// Frogs of all sizes share one pool, so a dead frog goes back to full size.
    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Resize(frame, entity, 1);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Resize(frame, entity, 1);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    /// Also moves the collider, so that the sphere keeps resting on the ground.
    internal readonly void Resize(Frame frame, EntityHandle entity, Fixed size)
    {
        ref var shape = ref frame.Get<SimCollider>(entity).Shape;
        shape.Radius = defaultColliderSize * size;
        shape.Offset.Y = defaultColliderHeight + shape.Radius - defaultColliderSize;
        frame.Get<MovingObject>(entity).movementCollision2DRadius = shape.Radius;
    }
}
