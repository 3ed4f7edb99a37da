namespace Cairnfall.Sim;

/// The match is lost when its time runs out.
public struct TimedGameplayPerkSingleton : ISingletonComponent
{
    /// When the delay or the countdown began; 0 while neither runs.
    public Fixed timeStamp;

    /// Length of the countdown in seconds.
    public Fixed timeToCount;

    /// Seconds counted so far.
    public Fixed currentTime;

    /// Length of the delay before the countdown.
    public Fixed timeToStart;
    public FrameBool perkActive;
}
