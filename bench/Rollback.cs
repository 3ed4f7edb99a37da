using System.Diagnostics;
using Cairnfall.App.Robot;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>What playing with another machine costs the processor: rollbacks in a full fight, and a late player's catching up.</summary>
public static class Rollback
{
    public static void Run()
    {
        // Every tick verifies and hashes one tick, takes the prediction back and plays eight ticks again.
        Fight.Time("rollback-of-8", aim: 3, worstAim: 6, () => new Exchange(2) { IsShared = true, Delay = 8 });

        using var match = new RobotMatch("first-fight", HeroId.Hunter, 1);
        match.Play();
        var seconds = Enumerable.Range(0, 10).Min(_ => CatchUp(match.Game.Recording));
        Console.WriteLine($"catch-up {match.Time / seconds:0} times-real-time 200");
    }

    private static double CatchUp(Recording recording)
    {
        using var late = new SimGame(recording.Replay());
        var start = Stopwatch.GetTimestamp();
        while (late.VerifiedFrame.Number < recording.Ticks)
            late.CatchUp();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
