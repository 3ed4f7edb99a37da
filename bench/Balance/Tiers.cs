using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>
/// The balance of the whole game: the robot plays every tier, mode and hero, then each perk alone. MATCHES sets the number of matches
/// in a tier and PAIRS that with each perk; 0 leaves that half out. SEED draws other matches.
/// ENEMIES and HERO set other levels than the tier's, as beyond the last one.
/// ONLY is a pattern for the matches to keep, which are named like "8 BossFightMode Hunter MoreHp"; those without a perk always stay.
/// </summary>
public static class Tiers
{
    public static readonly HeroId[] Heroes = [HeroId.Hunter, HeroId.Warrior, HeroId.Wizard, HeroId.Shaman];

    private const int Cores = 4;

    public static void Run()
    {
        var firstSeed = 100_000 * Setting("SEED", 0);
        var matches = Play(Plan(Setting("MATCHES", 260), firstSeed));
        if (matches.Count > 0)
            Report(matches);
        var trials = Play(PerkStudy.Plan(Setting("PAIRS", 64), firstSeed));
        PerkStudy.Report(trials);
        ReportFaults([.. matches, .. trials]);
    }

    internal static int Setting(string name, int usual) => Setting(name) ?? usual;

    private static int? Setting(string name) => int.TryParse(Environment.GetEnvironmentVariable(name), out var set) ? set : null;

    /// <summary>Where a tier has world perks, every second round has one. In tier 1 the troll is still learning his attacks.</summary>
    private static IEnumerable<TierMatch> Plan(int matchesInTier, int firstSeed) => (
        from tier in TierMatch.Tiers.Index()
        let modes = tier.Item.gameModes
        from round in Enumerable.Range(0, (int)Math.Ceiling(matchesInTier / (double)(modes.Count * Heroes.Length)))
        from mode in modes
        from hero in Heroes
        select new TierMatch(tier.Index + 1, mode, hero, Seed: 0)
        {
            EnemyLevel = Setting("ENEMIES"),
            HeroLevel = Setting("HERO"),
            HasWorldPerk = round % 2 == 1,
            BossVictories = tier.Index == 0 ? round % 3 : null,
        }).Select((match, number) => match with { Seed = firstSeed + number + 1, IsReplayed = (number + number / 10) % 10 == 0 });

    private static List<MatchOutcome> Play(IEnumerable<TierMatch> plans)
    {
        var only = new Regex(Environment.GetEnvironmentVariable("ONLY") ?? "");
        var kept = plans
            .Where(plan => plan.OnlyPerk == HeroPerkId.None || only.IsMatch($"{plan.Tier} {plan.Mode} {plan.Hero} {plan.OnlyPerk}"))
            .ToList();
        return [.. Partitioner.Create(kept, loadBalance: true).AsParallel().WithDegreeOfParallelism(Cores).Select(plan => plan.Play())];
    }

    private static void Report(List<MatchOutcome> matches)
    {
        Print("all", matches, "-");
        foreach (var tier in By(matches, match => match.Plan.Tier))
            Print($"tier-{tier.Key}", [.. tier], tier.Key == 1 ? "85-100" : "55-90");
        var mean = WinRate(matches);
        foreach (var hero in By(matches, match => match.Plan.Hero))
            Print($"{hero.Key}", [.. hero], $"{Math.Max(mean - 15, 0):0}-{Math.Min(mean + 15, 100):0}");
        foreach (var mode in By(matches, match => match.Plan.Mode))
            Print($"{mode.Key}", [.. mode], "-");
        foreach (var perk in By(matches.Where(match => match.WorldPerk != WorldPerkId.None), match => match.WorldPerk))
            Print($"{perk.Key}", [.. perk], "-");

        foreach (var group in By(matches, match => $"{match.Plan.Hero}").Concat(By(matches, match => $"{match.Plan.Mode}")))
            PrintByTier($"{group.Key}-wins", group, match => match.IsWon);
        var runs = matches.ToLookup(match => match.Plan.Mode == GameModeId.InfiniteRoguelikeMode);
        PrintByTier("other-than-endless-wins", runs[false], match => match.IsWon);
        PrintByTier("endless-reaches-the-end", runs[true], match => !match.HasFallen);
        PrintDangers(matches);
        PrintQuiet(matches);
    }

    /// <summary>A tick is quiet when nobody to fight is in the picture. The choice at an altar takes the robot no time.</summary>
    private static void PrintQuiet(List<MatchOutcome> matches)
    {
        var places = matches.SelectMany(match => match.Ticks).ToList();
        var climbing = 100.0 * places.Sum(place => place.Value.Climbing) / places.Sum(place => place.Value.All);
        Console.WriteLine($"tiers-quiet {ShareOf(places):0.0} %-of-the-time 15, "
            + $"in {climbing:0.0} of these somebody climbs out of the ground");
        Console.WriteLine($"tiers-quiet-by-place {string.Join(", ", By(places, place => place.Key).Select(place =>
            $"{place.Key} {ShareOf(place):0} % of {place.Average(visit => visit.Value.All) / Frame.TicksPerSecond:0} s"))} -");
    }

    private static double ShareOf(IEnumerable<KeyValuePair<string, (int All, int Quiet, int Climbing)>> places) =>
        100.0 * places.Sum(place => place.Value.Quiet) / places.Sum(place => place.Value.All);

    private static void PrintDangers(List<MatchOutcome> matches)
    {
        foreach (var module in By(matches.SelectMany(match => match.Wounds), wound => wound.Module))
        {
            var visits = matches.Sum(match => match.Modules.Count(name => name == module.Key));
            var losses = matches.Count(match => match.HasFallen && match.Modules[^1] == module.Key);
            var worst = module.GroupBy(wound => wound.Source).Select(source => (source.Key, Bars: source.Sum(wound => wound.Bars) / visits))
                .OrderByDescending(source => source.Bars).Take(4).Select(source => $"{source.Key} {source.Bars:0.00}");
            Console.WriteLine($"tiers-{module.Key}-hurts {module.Sum(wound => wound.Bars) / visits:0.00} bars-a-visit -, "
                + $"ends {100.0 * losses / visits:0} % of {visits} visits; {string.Join(", ", worst)}");
        }
    }

    private static void Print(string name, List<MatchOutcome> matches, string aim)
    {
        // The endless road is left out of the times of a mixed group.
        var wins = matches.FindAll(match => match.IsWon);
        var timed = wins.FindAll(match => match.Plan.Mode != GameModeId.InfiniteRoguelikeMode) is { Count: > 0 } usual ? usual : wins;
        var times = timed.Select(match => match.Time).Order().DefaultIfEmpty().ToList();
        Console.WriteLine($"tiers-{name}-wins {WinRate(matches):0} %-of-{matches.Count} {aim}, "
            + $"a win takes {times.Average():0} s (nine in ten {times[times.Count / 20]:0}-{times[^(1 + times.Count / 20)]:0}), "
            + $"hurt {matches.Sum(match => match.Hurt) / matches.Sum(match => match.Time / 60):0.00} bars a minute");
    }

    private static void PrintByTier(string name, IEnumerable<MatchOutcome> matches, Func<MatchOutcome, bool> counts)
    {
        var rates = By(matches, match => match.Plan.Tier).Select(tier => $"{tier.Key}:{100.0 * tier.Count(counts) / tier.Count():0}");
        Console.WriteLine($"tiers-{name}-by-tier {string.Join(',', rates.DefaultIfEmpty("-"))} % -");
    }

    private static void ReportFaults(List<MatchOutcome> matches)
    {
        foreach (var match in matches.Where(match => !match.IsOver || match.Errors.Count > 0))
            Console.WriteLine($"tiers-fault {match.Plan} in {match.Modules[^1]}: {match.Errors.FirstOrDefault() ?? "stuck"}");
        Console.WriteLine($"matches {matches.Count}, {matches.Count(match => match.Plan.IsReplayed)} in replay mode");
        Console.WriteLine($"stuck {matches.Count(match => !match.IsOver)}");
        Console.WriteLine($"errors {matches.Sum(match => match.Errors.Count)}");
    }

    private static double WinRate(List<MatchOutcome> matches) => 100.0 * matches.Count(match => match.IsWon) / matches.Count;

    private static IEnumerable<IGrouping<TKey, T>> By<T, TKey>(IEnumerable<T> rows, Func<T, TKey> key) =>
        rows.GroupBy(key).OrderBy(group => group.Key);
}
