namespace Cairnfall.Sim;

/// <summary>Progress runs from 0 to 1, where 1 is ready. Only the dash has stacks.</summary>
public readonly record struct CooldownData(Fixed Progress, Fixed SecondsRemaining, int Stacks)
{
    /// <summary>The remaining seconds go negative: a completed timer keeps running.</summary>
    public static CooldownData Of(Frame frame, Timer timer, int stacks = 0) =>
        new(timer.IsStarted() ? Fixed.Clamp01(timer.GetProgress(frame)) : 1, timer.GetLeftTime(frame), stacks);
}
