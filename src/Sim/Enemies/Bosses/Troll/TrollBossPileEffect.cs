namespace Cairnfall.Sim;

public struct TrollBossPileEffect : IComponent
{
    public Fixed radius;
    public Fixed pushMomentum, pushTime;

    /// Seconds for which the landing place is marked.
    public Fixed showDuration;
    public Fixed damage;
    public Timer delayTimer;
}
