using System.Diagnostics;

namespace Cairnfall.Bench;

public static class Measure
{
    private const int Rounds = 100;

    /// The compiler needs some time and some calls to give its best.
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(0.4);

    /// Prints the quietest round in milliseconds for one turn, and the aim.
    public static void Time(string name, int turns, double aim, Action run)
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
        Console.WriteLine($"{name} {best:0.00000} ms {aim}");
    }

    public static void Time<T>(string name, int turns, double aim, Func<T> run) => Time(name, turns, aim, () => { run(); });
}
