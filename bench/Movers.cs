using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// Sixty walkers in one module, some of them slowed, some just shoved: what planning their steps, asking physics and moving costs in a tick.
public static class Movers
{
    private const int Count = 60, Ticks = 300, Rounds = 40;

    public static void Run()
    {
        var best = new double[Ticks];
        Array.Fill(best, double.MaxValue);
        var garbage = 0L;
        for (var round = 0; round < Rounds; round++)
            garbage = Walk(best);
        Console.WriteLine($"movers-worst-tick {best.Max():0.0000} ms 0.1");
        Console.WriteLine($"movers-mean-tick {best.Average():0.0000} ms 0.1");
        Console.WriteLine($"movers-garbage {garbage} bytes 0");
    }
}
