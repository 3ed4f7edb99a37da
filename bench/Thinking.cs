using System.Diagnostics;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>A bot in the crowd of Fight: the cost of its sensors and two trees, and of the enemies' eyes in the same system.</summary>
public static class Thinking
{
    private const int WarmUp = 1200, Ticks = 900, Rounds = 10;

    public static void Run()
    {
        var best = Enumerable.Range(0, Rounds).Select(_ => Play()).MinBy(round => round.Thinking);
        Console.WriteLine($"thinking {best.Thinking:0.0000} ms 0.05");
        Console.WriteLine($"tick-with-a-bot {best.Tick:0.000} ms 0.5");
        Console.WriteLine($"thinking-garbage {best.Garbage} bytes 0");
    }

    private static (double Thinking, double Tick, long Garbage) Play()
    {
        var rules = new TimedRules();
        var bot = new HeroSetup { heroId = HeroId.Warrior, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) };
        var map = new SimulationProceduralMap([new(SimulationAssets.Find<MapModuleConfig>("modules/practice")!)]);
        var config = new RuntimeConfig { Seed = 7, GameStage = 1, targetPlayerCount = 2, proceduralMap = map, bots = [bot] };
        using var game = new SimGame(new MatchSetup { Rules = rules, Assets = SimulationAssets.All, Config = config });
        Fight.Enter(game, 0, HeroId.Hunter);
        while (game.VerifiedFrame.Global.totalHeroCount < 2)
            game.Tick();
        Fight.Gather(game.VerifiedFrame);
        for (var tick = 0; tick < WarmUp; tick++)
            game.Tick();
        rules.Watch.Reset();
        var (warm, start) = (rules.Garbage, Stopwatch.GetTimestamp());
        for (var tick = 0; tick < Ticks; tick++)
            game.Tick();
        var all = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return (rules.Watch.Elapsed.TotalMilliseconds / Ticks, all / Ticks, rules.Garbage - warm);
    }

    private sealed class TimedRules : MatchRules
    {
        public Stopwatch Watch { get; } = new();
        public long Garbage { get; private set; }

        public override SimSystem[] CreateSystems(MatchConfig config) =>
        [
            .. base.CreateSystems(config).SelectMany(system => system is ExternalAiSensorsSystem or BotSystem or BtUpdateSystem
                ? [new Step(Start), system, new Step(Stop)]
                : new[] { system }),
        ];

        private void Start()
        {
            Garbage -= GC.GetAllocatedBytesForCurrentThread();
            Watch.Start();
        }

        private void Stop()
        {
            Watch.Stop();
            Garbage += GC.GetAllocatedBytesForCurrentThread();
        }
    }

    private sealed class Step(Action act) : TickSystem
    {
        public override void Update(Frame frame) => act();
    }
}
