using System.Diagnostics;
using Cairnfall.App.Robot;

namespace Cairnfall.Bench;

/// <summary>How much faster than real time whole matches run without a picture, the robot's thinking included.</summary>
public static class Robot
{
    private const int Rounds = 5, Aim = 500;

    private static readonly string[] modes = ["boss", "waves", "bounty", "cairns", "endless"];
    private static readonly string[] heroes = ["Hunter", "Warrior", "Wizard", "Shaman"];

    public static void Run()
    {
        Time("first-fight", "--match first-fight");
        foreach (var (index, mode) in modes.Index())
            Time(mode, $"--match {mode} --tier 8 --level 12 --bot --hero {heroes[index % heroes.Length]}");
    }

    /// <summary>The fastest of several rounds, which filters out the JIT and other load on the machine.</summary>
    private static void Time(string name, string options)
        => Console.WriteLine($"match-{name} {Enumerable.Range(0, Rounds).Max(_ => Play(options)):0} times-real-time {Aim}");

    private static double Play(string options)
    {
        var start = Stopwatch.GetTimestamp();
        using var match = new RobotMatch(options.Split(' '));
        match.Play();
        return match.Time / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
