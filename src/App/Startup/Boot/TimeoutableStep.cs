namespace Cairnfall.App.Startup;

/// A boot step with a time limit, measured in unscaled time.
public abstract class TimeoutableStep
{
    private readonly KelSimpleTimer timer = new();

    /// In seconds; 0 fails at the first check.
    public abstract float MaxDuration { get; }

    public virtual bool IsTimeout => timer.IsCompleted;

    public virtual void Run(CrossStepsData data) => StartCountdown(MaxDuration);

    protected void StartCountdown(float seconds) => timer.Start(seconds);
    protected void PauseCountdown() => timer.Pause();
    protected void ResumeCountdown() => timer.Resume();
}
