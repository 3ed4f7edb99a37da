namespace Cairnfall.Sim;

public struct LancerNpc : IComponent
{
    public PhysicQueryIndex attackQueryIndex;

    /// Speed of the charge.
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
