namespace Cairnfall.Sim;

public enum FrogBossAttackType { None = 0, Jump = 1 }

/// <summary>One frog of the family.</summary>
public partial struct FrogBossNpc : IComponent, ICharacterLifecycle
{
    // The collider's dimensions at full size.
    public Fixed defaultColliderSize;
    public Fixed defaultColliderHeight;

    /// <summary>1 is full size.</summary>
    public Fixed bossSizePercent;
    public FrameBool awakeOnCreate;
    public FrogBossAttackType attackType;

    /// <summary>The element of the whole family.</summary>
    public DamageType type;
    public AssetId attackConfigRef;
    public AssetId projectileRef;
    public Fixed projectileAngleOffset;

    /// <summary>The entity with the FrogBossNpcContainer.</summary>
    public EntityHandle owner;

    /// <summary>The spell whose effect is the landing.</summary>
    public AssetId jumpConfig;

    // No rule uses these: only the landing hurts.
    public PhysicQueryIndex attackQueryIndex;
    public FrameBool isAttacking;

    /// <summary>None for FrogBossAttackType.None.</summary>
    public static AssetId GetAttackConfigRef(NpcConfig npcConfig, FrogBossAttackType attackType) =>
        attackType == FrogBossAttackType.Jump ? npcConfig.relatedAssets.GetAsset("frogJumpAttackConfig") : AssetId.None;

    /// <summary>Null before the first leap is chosen.</summary>
    public readonly BossAttackConfig? GetCurrentAttack(Frame frame) => frame.Find<BossAttackConfig>(attackConfigRef);

    /// <summary>Frogs of all sizes share one pool, so a dead frog goes back to full size.</summary>
    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity) => Resize(frame, entity, 1);
    public readonly void OnTemporaryDeath(Frame frame, EntityHandle entity) => Resize(frame, entity, 1);
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }

    /// <summary>Also moves the collider, so that the sphere keeps resting on the ground.</summary>
    internal readonly void Resize(Frame frame, EntityHandle entity, Fixed size)
    {
        ref var shape = ref frame.Get<SimCollider>(entity).Shape;
        shape.Radius = defaultColliderSize * size;
        shape.Offset.Y = defaultColliderHeight + shape.Radius - defaultColliderSize;
        frame.Get<MovingObject>(entity).movementCollision2DRadius = shape.Radius;
    }
}
