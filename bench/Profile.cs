using System.Diagnostics;
using Cairnfall.App;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

public sealed class Profile : MatchRules
{
    private readonly Dictionary<string, double> spent = [];
    private long last;

    public override SimSystem[] CreateSystems(MatchConfig config) =>
    [
        new Clock(() => last = Stopwatch.GetTimestamp()),
        .. base.CreateSystems(config).SelectMany(system => new[] { system, new Clock(() =>
        {
            var now = Stopwatch.GetTimestamp();
            var name = system.GetType().Name;
            spent[name] = spent.GetValueOrDefault(name) + (now - last);
            last = Stopwatch.GetTimestamp();
        }) }),
    ];

    public static void Run()
    {
        for (var round = 0; round < 3; round++)
        foreach (var hero in (HeroId[])[HeroId.Hunter, HeroId.Warrior])
        {
            var rules = new Profile();
            var (ticks, all) = (0, 0L);
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var seed = 1; seed <= 4; seed++)
            {
                using var match = new RobotMatch("first-fight", hero, seed, false, 1, rules);
                var start = Stopwatch.GetTimestamp();
                while (!match.IsOver && match.Game.VerifiedFrame.Number < 30 * 400)
                    match.Game.Tick();
                ticks += match.Game.VerifiedFrame.Number;
                all += Stopwatch.GetTimestamp() - start;
            }
            if (round < 2) continue;
            var unit = 1e6 / Stopwatch.Frequency / ticks;
            Console.WriteLine($"{hero} {ticks} ticks, {all * unit:0.0} µs a tick, of it in systems {rules.spent.Values.Sum() * unit:0.0}, garbage {(GC.GetAllocatedBytesForCurrentThread() - before) / ticks}");
            foreach (var (name, time) in rules.spent.OrderByDescending(one => one.Value).Take(14))
                Console.WriteLine($"  {time * unit:0.0} {name}");
        }
    }

    private sealed class Clock(Action tell) : TickSystem
    {
        public override void Update(Frame frame) => tell();
    }
}
