namespace Cairnfall.Sim;

public struct FrogBossJumpEffect : IComponent
{
    public PhysicQueryIndex attackQueryIndex;
    public Fixed percentSize;
    public Fixed radius;
    public Fixed pushMomentum, pushTime;

    /// Seconds for which the landing place is marked.
    public Fixed showDuration;
    public Fixed stunDuration;
    public Fixed damage;
    public Timer delayTimer;
}
