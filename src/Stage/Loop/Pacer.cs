using System.Diagnostics;

namespace Cairnfall.Stage;

/// Keeps frames apart, so that there are no more of them a second than the cap allows.
internal sealed class Pacer
{
    /// Sleeping may take this much longer than asked for; the rest is spent awake.
    private const double Oversleep = 0.002;

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private double last;

    /// Returns the seconds since the last frame began.
    public double WaitForFrame(int cap)
    {
        var due = cap > 0 ? last + 1.0 / cap : 0;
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
