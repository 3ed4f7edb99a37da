namespace Cairnfall.App.Startup;

/// A step that must be done in time, whatever the time scale is.
public abstract class TimeoutableStep
{
    private readonly KelSimpleTimer timer = new();

    /// In seconds; 0 fails at the first look.
    public abstract float MaxDuration { get; }

    public virtual bool IsTimeout => timer.IsCompleted;

    public virtual void Run(CrossStepsData data) => StartCountdown(MaxDuration);

    protected void StartCountdown(float seconds) => timer.Start(seconds);
    protected void PauseCountdown() => timer.Pause();
    protected void ResumeCountdown() => timer.Resume();
}
