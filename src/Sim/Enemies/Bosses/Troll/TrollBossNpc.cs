using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public enum TrollBossAttackType { None = 0, Melee = 1, ProjectileWaves = 2, Traps = 3, Charge = 4 }

public enum TrollBossMeleePhase { SetFirstAttack = 0, SetSecondAttack = 1, DealFirstDamage = 2, DealSecondDamage = 3, None = 4 }

public partial struct TrollBossNpc : IComponent, ICharacterLifecycle
{
    /// <summary>The sphere of the second swing or of the charge.</summary>
    public PhysicQueryIndex attackQueryIndex;
    public int attackRaycastCount;
    public Fixed attackRaycastAngle;

    /// <summary>The rays of the first swing.</summary>
    public ConeQueries indexes;

    /// <summary>The distance at which an enemy counts as far away when an attack is chosen.</summary>
    public Fixed maxAttackRange;
    public TrollBossAttackType attackType;
    public AssetId attackConfigRef;

    /// <summary>Runs between two rings of axes.</summary>
    public Timer castingDelayTimer;

    /// <summary>The pause between the two swings, the whole axe attack, or the harmless start of the charge.</summary>
    public Timer castingTimer;

    /// <summary>Where the next ring of axes begins, in degrees.</summary>
    public Fixed projectilesAngle;

    /// <summary>1 or -1.</summary>
    public int projectileWaveRotationDirection;
    public FrameBool isAttacking;

    /// <summary>The charge has started to hurt.</summary>
    public FrameBool isCharging;
    public ChargeData chargeData;
    public AssetId projectile;
    public AssetId trap;
    public TrollBossMeleePhase meleePhase;

    /// <summary>The latest one first.</summary>
    public RecentTrollAttacks recentAttacks;
    public Fixed recentAttackWeight;
    public TrollAttackWeights currentAttackWeights;

    /// <summary>No rule uses it.</summary>
    public FrameBool isCasting;

    /// <summary>None for TrollBossAttackType.None.</summary>
    public static AssetId GetAttackConfigRef(NpcConfig npcConfig, TrollBossAttackType attackType) => attackType switch
    {
        TrollBossAttackType.Melee => npcConfig.relatedAssets.GetAsset("meleeAttackConfig"),
        TrollBossAttackType.ProjectileWaves => npcConfig.relatedAssets.GetAsset("projectileAttackConfig"),
        TrollBossAttackType.Traps => npcConfig.relatedAssets.GetAsset("trapsAttackConfig"),
        TrollBossAttackType.Charge => npcConfig.relatedAssets.GetAsset("chargeAttackConfig"),
        _ => AssetId.None,
    };

    public static AssetId GetUnfoldAttacksConfigRef(NpcConfig npcConfig) => npcConfig.relatedAssets.GetAsset("unfoldAttackConfig");

    /// <summary>Null before the first attack is chosen.</summary>
    public readonly BossAttackConfig? GetCurrentAttack(Frame frame) => frame.Find<BossAttackConfig>(attackConfigRef);

    public void OnPermanentDeath(Frame frame, EntityHandle entity) => attackQueryIndex = default;
    public void OnTemporaryDeath(Frame frame, EntityHandle entity) => attackQueryIndex = default;
    public readonly void OnRespawn(Frame frame, EntityHandle entity) { }
}

/// <summary>The weight that an attack had in the troll's latest choice.</summary>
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
