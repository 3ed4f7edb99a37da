namespace Cairnfall.Sim;

// Their blows are cones of rays: range in units, angle in degrees.

public partial struct SkeletonNpc : IComponent
{
    public Fixed range;
    public Fixed angle;
    public int attackRaycastCount;
    public Fixed attackRaycastAngle;
    public ConeQueries indexes;
}

public partial struct GiantNpc : IComponent
{
    public Fixed range;
    public Fixed angle;
    public Fixed pushMomentum, pushTime;
    public Fixed stunDuration;
    public int attackRaycastCount;
    public Fixed attackRaycastAngle;
    public ConeQueries indexes;
}

public partial struct ShieldNpc : IComponent
{
    public Fixed range;
    public Fixed angle;
    public int attackRaycastCount;
    public Fixed attackRaycastAngle;
    public ConeQueries indexes;

    /// In percent, of what comes from the side of the shield.
    public Fixed damageReduction;
    public Fixed shieldAngle;
}

public partial struct AssassinNpc : IComponent
{
    public Fixed delay;
    public PhysicQueryIndex attackQueryIndex;
    public Fixed range;
    public Fixed angle;
    public int attackRaycastCount;
    public Fixed attackRaycastAngle;
    public ConeQueries indexes;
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
