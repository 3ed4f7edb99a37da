namespace Cairnfall.Bench;

/// <summary>Whether a bot is good company, from matches of all modes and heroes in which the robot is the player.</summary>
public static class Companions
{
    public static void Run()
    {
        var count = int.TryParse(Environment.GetEnvironmentVariable("MATCHES"), out var wanted) ? wanted : 200;
        var matches = ParallelEnumerable.Range(0, count).WithDegreeOfParallelism(4).Select(Play).ToList();
        foreach (var match in matches.Where(match => !match.IsOver || match.Figures.LongestIdleTime >= 10))
            Console.WriteLine($"companions-{(match.IsOver ? "idle" : "stuck")} {string.Join(' ', match.Figures.Options)}");
        var worst = matches.MaxBy(match => match.Figures.Trembles)!.Figures;
        Console.WriteLine($"companions-most-trembles {worst.Trembles} {string.Join(' ', worst.Options)}");
        Console.WriteLine($"companions-ended {matches.Count(match => match.IsOver)} of-{count} {count}");
        Console.WriteLine($"companions-won {matches.Count(match => match.IsWon)} of-{count} -");
        Print("companions", matches);
        foreach (var hero in matches.GroupBy(match => match.Hero).OrderBy(hero => hero.Key))
            Print($"companions-{hero.Key}".ToLowerInvariant(), [.. hero]);
    }

    private sealed record Outcome(CompanionMatch Figures, Sim.HeroId Hero, bool IsOver, bool IsWon, double Time);

    private static Outcome Play(int number)
    {
        using var match = new CompanionMatch(number);
        match.Play(longest: 3600);
        return new Outcome(match, match.BotHero, match.Match.IsOver, match.Match.IsWon, match.Match.Time);
    }

    private static void Print(string name, List<Outcome> outcomes)
    {
        var all = outcomes.ConvertAll(outcome => outcome.Figures);
        var minutes = outcomes.Sum(outcome => outcome.Time) / 60;
        Console.WriteLine($"{name}-longest-idle {all.Max(match => match.LongestIdleTime):0.0} s 10");
        Console.WriteLine($"{name}-teleports {all.Sum(match => match.Teleports)} at-{all.Sum(match => match.Entrances)}-gates a-tenth");
        Console.WriteLine($"{name}-damage {100 * all.Sum(match => match.BotDamage) / all.Sum(match => match.AllDamage):0} % 25");
        Console.WriteLine($"{name}-helps {all.Sum(match => match.Helps)} of-{all.Sum(match => match.Falls)}-falls -");
        Console.WriteLine($"{name}-deaths {all.Sum(match => match.BotDeaths) / minutes * 10:0.0} in-ten-minutes -");
        Console.WriteLine($"{name}-on-the-spot {all.Sum(match => match.TimeOnTheSpot) / minutes:0.00} s-a-minute -");
        Console.WriteLine($"{name}-trembles {all.Sum(match => match.Trembles) / minutes:0.0} a-minute -");
    }
}
