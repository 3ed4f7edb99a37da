namespace Cairnfall.Sim;

public struct JumpScroll : IComponent
{
    public Fixed damage;

    /// Of the arc in its middle.
    public Fixed height;
    public Fixed duration;
    public Fixed pushTime, pushMomentum;
    public Fixed maxObstacleHeight;
    public Fixed stunDuration;
}

public struct JumpEffect : IComponent
{
    public Timer moveTimer;

    /// Of the arc in its middle.
    public Fixed height;
}
