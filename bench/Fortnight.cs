namespace Cairnfall.Bench;

/// <summary>
/// A new player's first two weeks, six matches a day, beside the pace that the menu's numbers are made for.
/// FORTNIGHT_SEED chooses another player. With FORTNIGHT_DAYS=200 the player goes on, and each further fortnight is one row.
/// </summary>
public static class Fortnight
{
    private const int Days = 14, MatchesADay = 6;

    /// <summary>By day. A player may be off by a fifth of the trophies and by one level.</summary>
    private static readonly Dictionary<int, (int Trophies, int Level)> aims = new()
    {
        [1] = (60, 4), [3] = (170, 5), [5] = (290, 6), [7] = (430, 7), [14] = (1040, 9),
    };

    /// <summary>By day: the least number of matches that show a mode, a place or an enemy for the first time.</summary>
    private static readonly Dictionary<int, int> newsAims = new() { [1] = 3, [2] = 2 };

    public static void Run()
    {
        using var career = new Career(Tiers.Setting("FORTNIGHT_SEED", 1));
        var days = new List<Standing>();
        Console.WriteLine("| end of day | trophies | island | enemies from level | main hero | heroes | coins / tokens / gems | new |");
        Console.WriteLine("|---|---|---|---|---|---|---|---|");
        for (var lastDay = Tiers.Setting("FORTNIGHT_DAYS", Days); days.Count < lastDay;)
        {
            days.Add(career.PlayDay(MatchesADay));
            if (days.Count <= Days)
                Console.WriteLine(Row(days[^1]));
            if (days.Count == Days && lastDay > Days)
                WriteHeadOfLongRoad();
            if (days.Count > Days && (days.Count % Days == 0 || days.Count == lastDay))
                Console.WriteLine(RowOfLongRoad(days));
        }
        Console.WriteLine();
        career.Errors.ForEach(Console.WriteLine);
        Console.WriteLine($"fortnight-wins {career.Won} in-{career.Played} {career.Played * 0.7:0}");
        Console.WriteLine($"fortnight-given-up {career.GivenUp} matches -");
        Console.WriteLine($"fortnight-off-the-aim {days.Count(IsOffTheAim)} days 0");
        Console.WriteLine($"fortnight-without-news {days.Take(Days).Count(day => day.News.Count == 0)} days 0");
        Console.WriteLine($"fortnight-wears {string.Join(", ", days.Take(Days).Select(day => $"{day.Trophies}: {day.Worn}"))}");
        foreach (var (day, aim) in newsAims.Where(aim => aim.Key <= days.Count))
            Console.WriteLine($"fortnight-news-on-day-{day} {days[day - 1].MatchesWithNews} matches-of-{MatchesADay} {aim}");
        var oldest = days.SelectMany(day => day.Quests).CountBy(quest => quest).DefaultIfEmpty().MaxBy(quest => quest.Value);
        Console.WriteLine($"fortnight-oldest-quest {oldest.Key.Type} {oldest.Value} days 14");
        Console.WriteLine($"fortnight-without-a-level {LongestWait(days)} days 12");
        Console.WriteLine($"errors {career.Errors.Count}");
    }

    private static bool IsOffTheAim(Standing day) => aims.TryGetValue(day.Day, out var aim)
        && (Math.Abs(day.Trophies - aim.Trophies) > aim.Trophies / 5 || Math.Abs(day.MainLevel - aim.Level) > 1);

    /// <summary>Aims stand in brackets.</summary>
    private static string Row(Standing day)
    {
        var (trophies, level) = aims.TryGetValue(day.Day, out var aim) ? ($" ({aim.Trophies})", $" ({aim.Level})") : ("", "");
        return $"| {day.Day} | {day.Trophies}{trophies} | {day.Island} done | {day.EnemyLevel} | {day.MainLevel}{level} "
            + $"| {string.Join(", ", day.Heroes.Select(hero => hero.Hero))} | {day.Purse} | {string.Join(", ", day.News)} |";
    }

    private static void WriteHeadOfLongRoad()
    {
        Console.WriteLine();
        Console.WriteLine("| end of day | trophies | enemies from level | heroes | won | evenings between levels |");
        Console.WriteLine("|---|---|---|---|---|---|");
    }

    /// <summary>Sums up the days since the last full fortnight.</summary>
    private static string RowOfLongRoad(List<Standing> days)
    {
        var (before, now) = (days[(days.Count - 1) / Days * Days - 1], days[^1]);
        var wins = (double)(now.Won - before.Won) / (now.FoughtOut - before.FoughtOut);
        var pause = (double)(now.Day - before.Day) / (now.AllLevels - before.AllLevels);
        var heroes = string.Join(", ", now.Heroes.Select(hero => $"{hero.Hero} {hero.Level}"));
        return $"| {now.Day} | {now.Trophies} | {now.EnemyLevel} | {heroes} | {wins:P0} | {pause:0.0} |";
    }

    /// <summary>In days: the longest time in which no hero gained a level.</summary>
    private static int LongestWait(List<Standing> days)
        => days.CountBy(day => day.AllLevels).Max(level => level.Value);
}
