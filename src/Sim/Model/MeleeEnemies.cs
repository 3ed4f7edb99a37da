namespace Cairnfall.Sim;

/// The blow of an enemy that strikes everybody before it: a fan of rays.
public struct MeleeCone
{
    /// In units.
    public Fixed range;

    /// Of the whole fan, in degrees.
    public Fixed angle;
    public int attackRaycastCount;

    /// Between two neighbours.
    public Fixed attackRaycastAngle;

    /// The first one tells how far the blow is.
    public ConeQueries indexes;
}

public partial struct SkeletonNpc : IComponent
{
    public MeleeCone cone;
}

public partial struct GiantNpc : IComponent
{
    public MeleeCone cone;
    public Fixed pushMomentum, pushTime;
    public Fixed stunDuration;
}

public partial struct ShieldNpc : IComponent
{
    public MeleeCone cone;

    /// In percent, of what comes from the side of the shield.
    public Fixed damageReduction;
    public Fixed shieldAngle;
}

public partial struct AssassinNpc : IComponent
{
    public MeleeCone cone;
}

public partial struct KamikazeNpc : IComponent
{
    /// Of its explosion.
    public Fixed collisionRadius;
    public PhysicQueryIndex physicIndex;
    public Fixed pushTime, pushMomentum;
}

public partial struct LancerNpc : IComponent
{
    public PhysicQueryIndex attackQueryIndex;

    /// Of its charge.
    public Fixed attackMoveSpeed;

    /// Seconds for which it stands dazed after running into a wall.
    public Fixed stunTime;
    public Fixed chargeColiderRadius;
    public Fixed chargeColisionDelay;
    public FrameBool isCharging;
    public Timer castingTimer;
    public ChargeData chargeData;
    public FrameBool isAttacking;
    public Fixed pushTime, pushMomentum;

    /// Seconds for which its victims are stunned.
    public Fixed stunDuration;
}

public partial struct SpearManNpc : IComponent
{
    public PhysicQueryIndex attackQueryIndex;

    /// Of the lunge.
    public Fixed attackMoveDistance;
    public Fixed attackMoveSpeed;
    public Fixed sphereCastRadius, sphereCastRange;
}
