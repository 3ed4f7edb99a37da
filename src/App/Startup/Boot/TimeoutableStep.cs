namespace Cairnfall.App.Startup;

/// <summary>A boot step with a time limit, measured in unscaled time.</summary>
public abstract class TimeoutableStep
{
    private readonly KelSimpleTimer timer = new();

    /// <summary>In seconds; 0 fails at the first check.</summary>
    public abstract float MaxDuration { get; }

    public virtual bool IsTimeout => timer.IsCompleted;

    public virtual void Run(CrossStepsData data) => StartCountdown(MaxDuration);

    protected void StartCountdown(float seconds) => timer.Start(seconds);
    protected void PauseCountdown() => timer.Pause();
    protected void ResumeCountdown() => timer.Resume();
}
