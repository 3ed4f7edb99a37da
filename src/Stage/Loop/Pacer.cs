using System.Diagnostics;

namespace Cairnfall.Stage;

/// <summary>The frame limiter: waits so that the frame rate stays within the cap.</summary>
internal sealed class Pacer
{
    /// <summary>Sleeping may overshoot by this much, so the rest of the wait spins.</summary>
    private const double Oversleep = 0.002;

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private double last, due;

    /// <summary>Returns the seconds since the last frame began.</summary>
    public double WaitForFrame(int cap)
    {
        // Counted from when the last frame was due, not from its start: one that the display has held up delays none of the next.
        due = cap > 0 ? Math.Max(due + 1.0 / cap, Now - 0.5 / cap) : 0;
        while (Now < due)
        {
            if (due - Now > Oversleep)
                Thread.Sleep(1);
            else
                Thread.SpinWait(50);
        }
        var now = Now;
        var passed = now - last;
        last = now;
        return passed;
    }

    private double Now => watch.Elapsed.TotalSeconds;
}
