using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>Balance figures of both bosses, in their first fight and fully unfolded, from the robot's fights at equal levels.</summary>
public static class Bosses
{
    private const int Fights = 20;

    public static void Run()
    {
        Report("troll-first", NpcId.TrollBoss, victories: 0, attacks: 2);
        Report("troll-unfolded", NpcId.TrollBoss, victories: 3, attacks: 4);
        Report("frogs-first", NpcId.FrogBossContainer, victories: 0, attacks: 3);
        Report("frogs-unfolded", NpcId.FrogBossContainer, victories: 5, attacks: 3);
    }

    private static void Report(string title, NpcId boss, int victories, int attacks)
    {
        foreach (var hero in (HeroId[])[HeroId.Hunter, HeroId.Warrior, HeroId.Wizard, HeroId.Shaman])
        {
            var name = $"{title}-{hero.ToString().ToLowerInvariant()}";
            var fights = ParallelEnumerable.Range(1, Fights).Select(seed => BossFight.Play(boss, victories, hero, seed)).ToList();
            Console.WriteLine($"{name}-wins {fights.Count(fight => fight.IsWon)} in-{Fights} -");
            Console.WriteLine($"{name}-time {fights.Average(fight => fight.Time):0} s 65-95");
            Console.WriteLine($"{name}-hurt {fights.Average(fight => fight.Wounds):0} health-a-fight -");
            var complete = fights.Count(fight => fight.Attacks.Distinct().Count() == attacks);
            Console.WriteLine($"{name}-saw-every-attack {complete} in-{Fights} -");
        }
    }
}
