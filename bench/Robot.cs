using System.Diagnostics;
using Cairnfall.App.Match;
using Cairnfall.App.Robot;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// Balance figures of the first fight for beginners, from many matches that the robot plays.
public static class Robot
{
    private const int Matches = 100;

    private sealed record Outcome(bool IsWon, double Time, double FightTime, double RealTime, List<(string By, float Damage)> Hits);

    public static void Run()
    {
        foreach (var hero in (HeroId[])[HeroId.Hunter, HeroId.Warrior, HeroId.Wizard, HeroId.Shaman])
        {
            var name = $"robot-{hero.ToString().ToLowerInvariant()}";
            var outcomes = ParallelEnumerable.Range(1, Matches).Select(seed => Play(hero, seed)).ToList();
            var wins = outcomes.Where(outcome => outcome.IsWon).Select(outcome => outcome.Time).Order().DefaultIfEmpty().ToList();
            Console.WriteLine($"{name}-wins {outcomes.Count(outcome => outcome.IsWon) * 100 / Matches} % 90");
            Console.WriteLine($"{name}-deaths {outcomes.Count(outcome => !outcome.IsWon)} in-{Matches} 10");
            Console.WriteLine($"{name}-time {wins.Average():0} s 120-180");
            Console.WriteLine($"{name}-time-of-nine-in-ten {wins[wins.Count / 20]:0}-{wins[^(1 + wins.Count / 20)]:0} s 120-180");
            var fights = outcomes.Where(outcome => outcome.IsWon).Select(outcome => outcome.FightTime).DefaultIfEmpty();
            Console.WriteLine($"{name}-time-fighting {fights.Average():0} s -");
            foreach (var kind in outcomes.SelectMany(outcome => outcome.Hits).GroupBy(hit => hit.By).OrderBy(kind => kind.Key))
                Console.WriteLine($"{name}-hurt-by-{kind.Key} {kind.Sum(hit => hit.Damage) / Matches:0} health-a-match -");
            Console.WriteLine($"{name}-speed {outcomes.Max(outcome => outcome.Time / outcome.RealTime):0} times-real-time 200");
        }
    }

    private static Outcome Play(HeroId hero, int seed)
    {
        using var match = new RobotMatch("first-fight", hero, seed);
        var frame = match.Game.VerifiedFrame;
        var hits = new List<(string, float)>();
        match.Game.Events.Subscribe<EventObjectDealDamage>(hits, hit =>
        {
            if (frame.Has<Hero>(hit.objectRef))
                hits.Add((KindOf(frame, hit.aggressor), hit.damageAmount.ToStage()));
        });
        var start = Stopwatch.GetTimestamp();
        match.Play();
        return new Outcome(match.IsWon, match.Time, match.FightTime, Stopwatch.GetElapsedTime(start).TotalSeconds, hits);
    }

    private static string KindOf(Frame frame, EntityHandle aggressor)
    {
        if (!frame.TryGet<Npc>(aggressor, out var npc))
            return "others";
        var config = frame.Find(npc.Value.npcConfig)!;
        return config.isChampion ? $"champion-{config.npcId}" : $"{config.npcId}";
    }
}
