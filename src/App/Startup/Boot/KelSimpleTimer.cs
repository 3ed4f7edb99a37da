using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Counts down on unscaled time and can be paused.</summary>
public sealed class KelSimpleTimer
{
    private double startTime;
    private double timeToCount;
    private bool paused;

    public bool IsCompleted => paused ? timeToCount <= 0 : Show.Clock.Unscaled >= startTime + timeToCount;

    public void Start(float seconds)
    {
        startTime = Show.Clock.Unscaled;
        timeToCount = seconds;
        paused = false;
    }

    public void Pause()
    {
        if (paused)
            return;
        timeToCount -= Show.Clock.Unscaled - startTime;
        paused = true;
    }

    public void Resume()
    {
        startTime = Show.Clock.Unscaled;
        paused = false;
    }
}
