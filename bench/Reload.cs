using System.Diagnostics;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>An endless run in which the hero is carried from bridge to bridge: what the start and the worst of 9 reloads cost.</summary>
public static class Reload
{
    private const int Rounds = 10, Reloads = 9;

    private static readonly string[] fights =
    [
        "std-fallen-orchard", "std-thorn-steps", "std-powder-yard", "std-whisper-grove", "std-watch-post", "std-ember-pit",
        "std-old-quarry", "std-potters-hill", "std-saw-lane",
    ];

    public static void Run()
    {
        var rounds = Enumerable.Range(0, Rounds).Select(_ => Play()).ToList();
        Console.WriteLine($"start {rounds.Min(round => round.Start):0.0} ms -");
        Console.WriteLine($"reload {Enumerable.Range(0, Reloads).Max(at => rounds.Min(round => round.Reloads[at])):0.00} ms 4");
        Console.WriteLine($"reload-of-a-first-match {rounds[0].Reloads.Order().ElementAt(Reloads / 2):0.00} ms 4");
    }

    private static (double Start, List<double> Reloads) Play()
    {
        string[] chain = ["start-landing", .. fights.SelectMany(fight => (string[])[fight, "bridge-arches"]), "boss-troll-hall"];
        var map = new SimulationProceduralMap([.. chain.Select(name =>
            new SimulationMapModule(SimulationAssets.Find<MapModuleConfig>($"modules/{name}")!))]);
        var start = Stopwatch.GetTimestamp();
        using var game = new SimGame(new MatchSetup
        {
            Rules = new MatchRules(),
            Assets = SimulationAssets.All,
            Config = new RuntimeConfig { Seed = 7, GameStage = 2, proceduralMap = map },
        });
        var startTime = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        var setup = new HeroSetup { heroId = HeroId.Hunter, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) };
        game.SendPlayerData(new PlayerSlot(0), new RuntimePlayer { heroSetup = setup });
        game.Tick();
        return (startTime, [.. Enumerable.Range(1, Reloads).Select(bridge => Cross(game, 2 * bridge))]);
    }

    /// <summary>The tick of the reload, and what the new map puts off until it is first used: the next tick and a path search.</summary>
    private static double Cross(SimGame game, int bridge)
    {
        var frame = game.VerifiedFrame;
        foreach (var (_, _, hero) in frame.Each<Hero, SimTransform>())
            hero.Value.Position = new FixedVec3(0, 0, 11) + frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, bridge).offset;
        game.Tick();
        frame.Signals.RefreshDynamicMap();
        long start;
        do
        {
            start = Stopwatch.GetTimestamp();
            game.Tick();
        }
        while (frame.Global.DynamicMapData.from != bridge - 1);
        game.Tick();
        var end = frame.JexResolveList(frame.Global.DynamicMapData.modules)[^1].exitPosition.ToFixedVec3;
        frame.GetNavMesh()!.FindPath(frame.Global.heroPositionsCache[0], end, frame.NavigationRegions);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
