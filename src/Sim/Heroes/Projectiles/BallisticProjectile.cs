namespace Cairnfall.Sim;

/// A projectile that falls on a place and hits every target in a radius.
public struct BallisticProjectile : IComponent
{
    public Fixed radius;
    public Timer fallDurationTimer;
    public PhysicQueryIndex physicQueryIndex;
    public Fixed pushMomentum, pushTime;
    public Fixed savedSpeed;
}
