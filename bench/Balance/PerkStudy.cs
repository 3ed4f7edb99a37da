using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>
/// What each perk is worth alone: a hero plays the same maps of the last tier with that perk from the first altar on, and with none.
/// A fallen hero gets up again, so both matches of a pair cover the whole map; only those without a revive count as won.
/// </summary>
public static class PerkStudy
{
    /// <summary>Standard errors from which a difference counts as real. With 2, chance alone would mark a dozen of 300 figures.</summary>
    private const double Significant = 3.5;

    /// <summary>A perk with which more than this percentage of the matches is won is reported as winning alone.</summary>
    private const double WinsAlone = 90;

    private static readonly GameModeId[] Modes = [GameModeId.BossFightMode, GameModeId.WavesOfEnemiesMode];

    /// <summary>Every perk gets the same number of pairs; the heroes that can have it take turns.</summary>
    public static IEnumerable<TierMatch> Plan(int pairs, int firstSeed)
    {
        var trials = (
            from perk in TierMatch.Tiers[^1].possibleHeroPerks
            let heroes = Array.FindAll(Tiers.Heroes, hero => Suits(perk, hero))
            from pair in Enumerable.Range(0, pairs)
            let mode = Modes[pair / Tiers.Heroes.Length % Modes.Length]
            select new TierMatch(TierMatch.Tiers.Count, mode, heroes[pair % heroes.Length], firstSeed + pair + 1) { OnlyPerk = perk })
            .ToList();
        return trials.Concat(trials.Select(trial => trial with { OnlyPerk = HeroPerkId.None }).Distinct());
    }

    public static void Report(List<MatchOutcome> trials)
    {
        if (trials.Count == 0)
            return;
        var bare = trials.Where(trial => trial.Plan.OnlyPerk == HeroPerkId.None).ToDictionary(trial => trial.Plan);
        var pairs = trials.Where(trial => trial.Plan.OnlyPerk != HeroPerkId.None)
            .Select(trial => new Pair(trial, bare[trial.Plan with { OnlyPerk = HeroPerkId.None }])).ToList();
        foreach (var hero in bare.Values.GroupBy(trial => trial.Plan.Hero).OrderBy(hero => hero.Key))
        {
            Console.WriteLine($"perks-{hero.Key}-without {100 * hero.Average(trial => trial.IsWon ? 1 : 0):0} %-won -, "
                + $"hurt {hero.Average(trial => trial.Hurt):0.00}, spent {hero.Average(trial => trial.HealthSpent):0.00} bars, "
                + $"fights {hero.Average(trial => trial.FightTime) / 60:0.00} min");
        }

        var perks = RowsOf(pairs, plan => $"{plan.OnlyPerk}");
        var byHero = RowsOf(pairs, plan => $"{plan.OnlyPerk}-{plan.Hero}");
        foreach (var row in perks)
            Console.WriteLine($"perks-{row.Name} {row.Wins:0} %-won -, hurt {row.Hurt}, spent {row.Spent} bars, fights {row.Fights} min");
        Console.WriteLine($"perks-worse {NamesOf(perks.Concat(byHero).Where(row => row.IsWorse))}");
        Console.WriteLine($"perks-winning-alone {NamesOf(perks.Where(row => row.Wins > WinsAlone))}");
    }

    private static List<Row> RowsOf(List<Pair> pairs, Func<TierMatch, string> name) =>
        [.. pairs.GroupBy(pair => name(pair.With.Plan)).OrderBy(row => row.Key).Select(row => new Row(row.Key, [.. row]))];

    private static bool Suits(HeroPerkId perk, HeroId hero) =>
        SimulationAssets.Find<AllHeroPerksCollection>("match/hero-perks")!.GetHeroPerkById(perk) is { } row
        && (SimulationAssets.Find(row.perkConfigRef)!.GetHeroId() ?? hero) == hero;

    private static string NamesOf(IEnumerable<Row> rows) => string.Join(' ', rows.Select(row => row.Name).DefaultIfEmpty("none"));

    private sealed record Pair(MatchOutcome With, MatchOutcome Without);

    private sealed record Row(string Name, List<Pair> Pairs)
    {
        public double Wins => 100 * Pairs.Average(pair => pair.With.IsWon ? 1 : 0);
        public Difference Hurt => In(match => match.Hurt);
        public Difference Spent => In(match => match.HealthSpent);
        public Difference Fights => In(match => match.FightTime / 60);
        public bool IsWorse => Hurt.IsWorse || Spent.IsWorse || Fights.IsWorse;

        private Difference In(Func<MatchOutcome, double> measure) =>
            Difference.Of(Pairs.ConvertAll(pair => measure(pair.With) - measure(pair.Without)));
    }

    /// <summary>The mean of paired differences and its standard error. Less is better.</summary>
    private readonly record struct Difference(double Mean, double Error)
    {
        public bool IsWorse => Mean > Significant * Error;

        public static Difference Of(List<double> values)
        {
            var mean = values.Average();
            var variance = values.Sum(value => (value - mean) * (value - mean)) / (values.Count - 1);
            return new Difference(mean, Math.Sqrt(variance / values.Count));
        }

        public override string ToString() => $"{Math.Round(Mean, 2) + 0.0:+0.00;-0.00} ±{Error:0.00}";
    }
}
