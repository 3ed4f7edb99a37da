namespace Cairnfall.Sim;

/// A timer on the match clock. It has no callback: its owner polls it.
public partial struct Timer
{
    /// Seconds on the match clock.
    public Fixed startCountTime;

    /// Seconds.
    public Fixed timeToCount;
    public FrameBool running;

    public void StartTimer(Frame frame)
    {
        startCountTime = frame.Global.simulationTime;
        running = true;
    }

    public void SetAndStartTimer(Frame frame, Fixed duration)
    {
        timeToCount = duration;
        StartTimer(frame);
    }

    public void SetTimer(Fixed duration) => timeToCount = duration;

    /// Keeps the duration.
    public void StopTimer()
    {
        startCountTime = 0;
        running = false;
    }

    /// A running timer completes as soon as the clock advances.
    public void ForceTimerEnd() => timeToCount = 0;

    public void FastForward(Fixed timeToSkip)
    {
        if (running)
            startCountTime -= timeToSkip;
    }

    /// True from the first tick after the end until the timer is stopped or restarted.
    public readonly bool IsCountingCompleted(Frame frame) => running && startCountTime + timeToCount < frame.Global.simulationTime;
    public readonly bool NotStartedOrCompleted(Frame frame) => !running || IsCountingCompleted(frame);
    public readonly bool IsStarted() => running;
    public readonly bool IsNotStarted() => !running;
    public readonly bool IsSetup() => timeToCount > 0;

    /// Below zero once it is over; 0 when it does not run.
    public readonly Fixed GetLeftTime(Frame frame) => running ? startCountTime + timeToCount - frame.Global.simulationTime : 0;

    /// 1 at the end and more after it; 0 when it does not run.
    public readonly Fixed GetProgress(Frame frame) =>
        running && timeToCount > 0 ? (frame.Global.simulationTime - startCountTime) / timeToCount : 0;

    public override readonly string ToString() => $"Timer: Running:{running} startTime:{startCountTime} timeToCount:{timeToCount}";
}
