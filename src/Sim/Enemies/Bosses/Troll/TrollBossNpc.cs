using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public enum TrollBossAttackType { None = 0, Melee = 1, ProjectileWaves = 2, Traps = 3, Charge = 4 }

public enum TrollBossMeleePhase { SetFirstAttack = 0, SetSecondAttack = 1, DealFirstDamage = 2, DealSecondDamage = 3, None = 4 }

public partial struct TrollBossNpc : IComponent, ICharacterLifecycle
{
    /// The sphere of the second swing or of the charge.
    public PhysicQueryIndex attackQueryIndex;
    public int attackRaycastCount;
    public Fixed attackRaycastAngle;

    /// The rays of the first swing.
    public ConeQueries indexes;

    /// The distance at which an enemy counts as far away when an attack is chosen.
    public Fixed maxAttackRange;
    public TrollBossAttackType attackType;
    public AssetId attackConfigRef;

    /// Runs between two rings of axes.
    public Timer castingDelayTimer;

    /// The pause between the two swings, the whole axe attack, or the harmless start of the charge.
    public Timer castingTimer;

    /// Where the next ring of axes begins, in degrees.
    public Fixed projectilesAngle;

    /// 1 or -1.
    public int projectileWaveRotationDirection;
    public FrameBool isAttacking;

    /// The charge has started to hurt.
    public FrameBool isCharging;
    public ChargeData chargeData;
    public AssetId projectile;
    public AssetId trap;
    public TrollBossMeleePhase meleePhase;

    /// The latest one first.
    public RecentTrollAttacks recentAttacks;
    public Fixed recentAttackWeight;
    public TrollAttackWeights currentAttackWeights;

    /// No rule uses it.
    public FrameBool isCasting;

    /// None for TrollBossAttackType.None.
    public static AssetId GetAttackConfigRef(NpcConfig npcConfig, TrollBossAttackType attackType) => attackType switch
    {
        TrollBossAttackType.Melee => npcConfig.relatedAssets.GetAsset("meleeAttackConfig"),
        TrollBossAttackType.ProjectileWaves => npcConfig.relatedAssets.GetAsset("projectileAttackConfig"),
        TrollBossAttackType.Traps => npcConfig.relatedAssets.GetAsset("trapsAttackConfig"),
        TrollBossAttackType.Charge => npcConfig.relatedAssets.GetAsset("chargeAttackConfig"),
        _ => AssetId.None,
    };

    public static AssetId GetUnfoldAttacksConfigRef(NpcConfig npcConfig) => npcConfig.relatedAssets.GetAsset("unfoldAttackConfig");

    /// Null before the first attack is chosen.
    public readonly BossAttackConfig? GetCurrentAttack(Frame frame) => frame.Find<BossAttackConfig>(attackConfigRef);

    public void OnPermanentDeath(Frame frame, EntityHandle entity) => attackQueryIndex = default;
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => attackQueryIndex = default;
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}

/// The weight that an attack had in the troll's latest choice.
public partial struct CurrentAttackWeight
{
    public TrollBossAttackType attackType;
    public Fixed value;
}

[InlineArray(Length)]
public partial struct RecentTrollAttacks
{
    public const int Length = 3;

    private TrollBossAttackType first;
}

[InlineArray(Length)]
public partial struct TrollAttackWeights
{
    public const int Length = 4;

    private CurrentAttackWeight first;
}
