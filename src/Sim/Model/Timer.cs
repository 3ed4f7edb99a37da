namespace Cairnfall.Sim;

/// <summary>A timer on the match clock. It has no callback: its owner polls it.</summary>
public partial struct Timer
{
    /// <summary>Seconds on the match clock.</summary>
    public Fixed startCountTime;

    /// <summary>Seconds.</summary>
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

    /// <summary>Keeps the duration.</summary>
    public void StopTimer()
    {
        startCountTime = 0;
        running = false;
    }

    /// <summary>A running timer completes as soon as the clock advances.</summary>
    public void ForceTimerEnd() => timeToCount = 0;

    public void FastForward(Fixed timeToSkip)
    {
        if (running)
            startCountTime -= timeToSkip;
    }

    /// <summary>True from the first tick after the end until the timer is stopped or restarted.</summary>
    public readonly bool IsCountingCompleted(Frame frame) => running && startCountTime + timeToCount < frame.Global.simulationTime;
    public readonly bool NotStartedOrCompleted(Frame frame) => !running || IsCountingCompleted(frame);
    public readonly bool IsStarted() => running;
    public readonly bool IsNotStarted() => !running;
    public readonly bool IsSetup() => timeToCount > 0;

    /// <summary>Below zero once it is over; 0 when it does not run.</summary>
    public readonly Fixed GetLeftTime(Frame frame) => running ? startCountTime + timeToCount - frame.Global.simulationTime : 0;

    /// <summary>1 at the end and more after it; 0 when it does not run.</summary>
    public readonly Fixed GetProgress(Frame frame) =>
        running && timeToCount > 0 ? (frame.Global.simulationTime - startCountTime) / timeToCount : 0;

    public override readonly string ToString() => $"Timer: Running:{running} startTime:{startCountTime} timeToCount:{timeToCount}";
}
