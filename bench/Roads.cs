using Cairnfall.App.Meta;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// How the robot fares on drawn maps: every mode in every tier that offers it, with every hero three levels above the enemies.
public static class Roads
{
    private const int Lead = 3;

    private sealed record Outcome(bool IsOver, bool IsWon, double Time, int TrapHits);

    public static void Run()
    {
        var tiers = AllTrophiesTiersConfig.From(AppContent.All).RegularTiers;
        foreach (var mode in tiers[^1].gameModes)
        {
            var outcomes = (
                from tier in tiers.Index().AsParallel()
                where tier.Item.gameModes.Contains(mode)
                from hero in (HeroId[])[HeroId.Hunter, HeroId.Warrior, HeroId.Wizard, HeroId.Shaman]
                select Play(new StartOptions
                {
                    Match = $"{mode}",
                    Tier = tier.Index + 1,
                    HeroId = hero,
                    Level = tier.Item.difficulty.baseLevel + Lead,
                    Seed = 100 * (int)mode + 10 * tier.Index + (int)hero,
                })).ToList();
            var wins = outcomes.FindAll(outcome => outcome.IsWon);
            Console.WriteLine($"roads-{mode}-wins {wins.Count} of-{outcomes.Count} -");
            Console.WriteLine($"roads-{mode}-stuck {outcomes.Count(outcome => !outcome.IsOver)} matches 0");
            Console.WriteLine($"roads-{mode}-time {wins.Select(outcome => outcome.Time).DefaultIfEmpty().Average():0} s -");
            Console.WriteLine($"roads-{mode}-hit-by-traps {outcomes.Average(outcome => outcome.TrapHits):0.0} times-a-match -");
        }
    }

    private static Outcome Play(StartOptions options)
    {
        using var match = new RobotMatch(options);
        var frame = match.Game.VerifiedFrame;
        var hits = 0;
        match.Game.Events.Subscribe<EventObjectDealDamage>(match,
            hit => hits += frame.Has<Hero>(hit.objectRef) && frame.Has<EnviroMechanic>(hit.aggressor) ? 1 : 0);
        match.Play(longest: 1200);
        return new Outcome(match.IsOver, match.IsWon, match.Time, hits);
    }
}
