using System.Diagnostics;
using Cairnfall.App;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

public static class Robots
{
    public static void Run()
    {
        var start = Stopwatch.GetTimestamp();
        var seeds = int.Parse(Environment.GetEnvironmentVariable("N") ?? "40");
        foreach (var hero in (HeroId[])[HeroId.Hunter, HeroId.Warrior])
        {
            var results = ParallelEnumerable.Range(1, seeds).AsOrdered().Select(seed => Play(hero, seed)).ToList();
            var won = results.Where(r => r.Won).ToList();
            var lost = results.Where(r => r.Over && !r.Won).ToList();
            var damage = results.SelectMany(r => r.Damage).GroupBy(d => d.Key).Select(g => $"{g.Key} {g.Sum(d => d.Value) / seeds:0}");
            Console.WriteLine($"{hero} won {won.Count} in {won.Select(r => r.Time).DefaultIfEmpty().Average():0} s ({won.Select(r => r.Time).DefaultIfEmpty().Min():0}-{won.Select(r => r.Time).DefaultIfEmpty().Max():0}), lost {lost.Count} after {lost.Select(r => r.Time).DefaultIfEmpty().Average():0}, stuck {string.Join(' ', results.Where(r => !r.Over).Select(r => r.Seed))}, damage {string.Join(", ", damage)}, errors {results.Count(r => r.Error != null)} {results.Select(r => r.Error).FirstOrDefault(e => e != null)}");
            Console.WriteLine($"    lost at z: {string.Join(' ', lost.Select(r => $"{r.Seed}:{r.Z:0}"))}");
            Console.WriteLine($"    real ms a match {results.Average(r => r.Real):0}, healed {results.Average(r => r.Healed):0}");
        }
        Console.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
    }

    private record Result(int Seed, bool Over, bool Won, double Time, double Real, Dictionary<string, float> Damage, string? Error, float Z, float Healed);

    private static Result Play(HeroId hero, int seed)
    {
        var start = Stopwatch.GetTimestamp();
        using var log = new LogLines(LogLevel.Error);
        using var match = new RobotMatch("first-fight", hero, seed, Environment.GetEnvironmentVariable("R") != null);
        var frame = match.Game.VerifiedFrame;
        var damage = new Dictionary<string, float>();
        var healed = 0f;
        match.Game.Events.Subscribe<EventHeroHeal>(damage, e => { if (frame.Has<Hero>(e.objectRef)) healed += e.healAmount.ToStage(); });
        match.Game.Events.Subscribe<EventObjectDealDamage>(damage, e =>
        {
            if (!frame.Has<Hero>(e.objectRef)) return;
            var who = frame.TryGet<Npc>(e.aggressor, out var npc) ? frame.Find(npc.Value.npcConfig)! : null;
            var name = who == null ? "other" : $"{who.npcId}{(who.isChampion ? "!" : "")}";
            damage[name] = damage.GetValueOrDefault(name) + e.damageAmount.ToStage();
        });
        while (!match.IsOver && frame.Number < 30 * 400)
            match.Game.Tick();
        var z = 0f;
        foreach (var (e, h, t) in frame.Each<Hero, SimTransform>()) z = t.Value.Position.Z.ToStage();
        return new(seed, match.IsOver, match.IsWon, frame.Number / 30.0, Stopwatch.GetElapsedTime(start).TotalMilliseconds, damage, log.Errors.FirstOrDefault(), z, healed);
    }
}
