using System.Diagnostics;

namespace Cairnfall.Bench;

/// <summary>Times a case and prints each result as a line: name, value, unit, aim.</summary>
public static class Measure
{
    private const int Rounds = 100;

    /// <summary>The JIT needs some time and some calls to optimise.</summary>
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(0.4);

    /// <summary>Prints the milliseconds that one turn takes.</summary>
    public static void Time(string name, int turns, double aim, Action run) =>
        Console.WriteLine($"{name} {Best(turns, run):0.00000} ms {aim}");

    /// <summary>How many times as long as plain code that does the same: a figure that does not depend on the machine.</summary>
    public static void Compare(string name, int turns, double aim, Action run, Action plain) =>
        Console.WriteLine($"{name} {Best(turns, run) / Best(turns, plain):0.0} times-plain {aim}");

    /// <summary>The fastest round, which filters out other load on the machine.</summary>
    private static double Best(int turns, Action run)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < WarmUp;)
            run();
        var best = double.MaxValue;
        for (var round = 0; round < Rounds; round++)
        {
            var start = Stopwatch.GetTimestamp();
            for (var turn = 0; turn < turns; turn++)
                run();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / turns);
        }
        return best;
    }
}
