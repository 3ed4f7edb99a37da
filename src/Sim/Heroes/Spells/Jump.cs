namespace Cairnfall.Sim;

public struct JumpScroll : IComponent
{
    public Fixed damage;

    /// Height of the arc at its middle.
    public Fixed height;
    public Fixed duration;
    public Fixed pushTime, pushMomentum;
    public Fixed maxObstacleHeight;
    public Fixed stunDuration;
}

public struct JumpEffect : IComponent
{
    public Timer moveTimer;

    /// Height of the arc at its middle.
    public Fixed height;
}
