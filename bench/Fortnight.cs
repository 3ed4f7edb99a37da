namespace Cairnfall.Bench;

/// A new player's first two weeks, six matches a day, beside the pace that the menu's numbers are made for.
/// FORTNIGHT_SEED chooses another player.
public static class Fortnight
{
    private const int Days = 14, MatchesADay = 6;

    /// By day. A player may be off by a fifth of the trophies and by one level.
    private static readonly Dictionary<int, (int Trophies, int Level)> aims = new()
    {
        [1] = (60, 4), [3] = (170, 5), [5] = (290, 6), [7] = (430, 7), [14] = (1040, 9),
    };

    /// By day: the least number of matches that show a mode, a place or an enemy for the first time.
    private static readonly Dictionary<int, int> newsAims = new() { [1] = 3, [2] = 2 };

    public static void Run()
    {
        using var career = new Career(int.Parse(Environment.GetEnvironmentVariable("FORTNIGHT_SEED") ?? "1"));
        var days = new List<Standing>();
        Console.WriteLine("| end of day | trophies | island | enemies from level | main hero | heroes | coins / tokens / gems | new |");
        Console.WriteLine("|---|---|---|---|---|---|---|---|");
        while (days.Count < Days)
        {
            days.Add(career.PlayDay(MatchesADay));
            Console.WriteLine(Row(days[^1]));
        }
        Console.WriteLine();
        career.Errors.ForEach(Console.WriteLine);
        Console.WriteLine($"fortnight-wins {career.Won} in-{career.Played} {career.Played * 0.7:0}");
        Console.WriteLine($"fortnight-given-up {career.GivenUp} matches -");
        Console.WriteLine($"fortnight-off-the-aim {days.Count(IsOffTheAim)} days 0");
        Console.WriteLine($"fortnight-without-news {days.Count(day => day.News.Count == 0)} days 0");
        Console.WriteLine($"fortnight-wears {string.Join(", ", days.Select(day => $"{day.Trophies}: {day.Worn}"))}");
        foreach (var (day, aim) in newsAims)
            Console.WriteLine($"fortnight-news-on-day-{day} {days[day - 1].MatchesWithNews} matches-of-{MatchesADay} {aim}");
        Console.WriteLine($"errors {career.Errors.Count}");
    }

    private static bool IsOffTheAim(Standing day) => aims.TryGetValue(day.Day, out var aim)
        && (Math.Abs(day.Trophies - aim.Trophies) > aim.Trophies / 5 || Math.Abs(day.MainLevel - aim.Level) > 1);

    /// Aims stand in brackets.
    private static string Row(Standing day)
    {
        var (trophies, level) = aims.TryGetValue(day.Day, out var aim) ? ($" ({aim.Trophies})", $" ({aim.Level})") : ("", "");
        return $"| {day.Day} | {day.Trophies}{trophies} | {day.Island} done | {day.EnemyLevel} | {day.MainLevel}{level} "
            + $"| {string.Join(", ", day.Heroes.Select(hero => hero.Hero))} | {day.Purse} | {string.Join(", ", day.News)} |";
    }
}
