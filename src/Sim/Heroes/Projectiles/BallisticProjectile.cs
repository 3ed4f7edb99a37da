namespace Cairnfall.Sim;

/// Falls on a place and hits everybody around.
public struct BallisticProjectile : IComponent
{
    public Fixed radius;
    public Timer fallDurationTimer;
    public PhysicQueryIndex physicQueryIndex;
    public Fixed pushMomentum, pushTime;
    public Fixed savedSpeed;
}
