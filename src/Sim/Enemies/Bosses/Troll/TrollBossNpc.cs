using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public enum TrollBossAttackType { None = 0, Melee = 1, ProjectileWaves = 2, Traps = 3, Charge = 4 }

public enum TrollBossMeleePhase { SetFirstAttack = 0, SetSecondAttack = 1, DealFirstDamage = 2, DealSecondDamage = 3, None = 4 }

public struct TrollBossNpc : IComponent
{
    public PhysicQueryIndex attackQueryIndex;
    public int attackRaycastCount;
    public Fixed attackRaycastAngle;
    public ConeQueries indexes;

    /// The distance at which an enemy counts as far away when an attack is chosen.
    public Fixed maxAttackRange;
    public TrollBossAttackType attackType;
    public AssetId attackConfigRef;
    public FrameBool isCasting;
    public Timer castingDelayTimer;
    public Timer castingTimer;

    /// Where the next ring of axes begins, in degrees.
    public Fixed projectilesAngle;

    /// 1 or -1.
    public int projectileWaveRotationDirection;
    public FrameBool isAttacking;
    public FrameBool isCharging;
    public ChargeData chargeData;
    public AssetId projectile;
    public AssetId trap;
    public TrollBossMeleePhase meleePhase;

    /// The latest one first.
    public RecentTrollAttacks recentAttacks;
    public Fixed recentAttackWeight;
    public TrollAttackWeights currentAttackWeights;
}

/// The weight that an attack had in the troll's latest choice.
public struct CurrentAttackWeight
{
    public TrollBossAttackType attackType;
    public Fixed value;
}

[InlineArray(Length)]
public struct RecentTrollAttacks
{
    public const int Length = 3;

    private TrollBossAttackType first;
}

[InlineArray(Length)]
public struct TrollAttackWeights
{
    public const int Length = 4;

    private CurrentAttackWeight first;
}
