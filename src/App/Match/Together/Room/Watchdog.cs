using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Runs out if it is not reset for some seconds. Stalls of this machine, as while it builds a map, do not count.</summary>
internal sealed class Watchdog
{
    private double since;
    private bool isCounting;

    public int Seconds { get; private set; }

    /// <summary>In milliseconds, since the last reset.</summary>
    public double PassedTime => (Show.Clock.Unscaled - since) * 1000;
    public bool IsTimeOver => isCounting && PassedTime > Seconds * 1000;

    public void Start(int seconds)
    {
        Seconds = seconds;
        isCounting = true;
        Reset();
    }

    public void Reset() => since = Show.Clock.Unscaled;
    public void Stop() => isCounting = false;
}
