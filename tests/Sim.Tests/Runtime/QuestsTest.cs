/*
 * Checks the counters in Global.gameplayData that change as characters die. The tests strike
 * enemies through the Fight fixture, spacing the deaths by ticks where timing matters, and read
 * the counters at the end. Every death stays in the totals, so an added blow can change several
 * expected numbers.
 */
using static Cairnfall.Sim.Tests.Fight;

namespace Cairnfall.Sim.Tests;

public class QuestsTest
{
    /// <summary>Enemies die in these ticks.</summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, 0, 0, 0)]
    [InlineData(2, 0, 0, 0, 0)]
    [InlineData(1, 0, 30)]
    [InlineData(0, 0, 31)]
    [InlineData(1, 0, 31, 33)]
    public void Two_deaths_in_a_second_are_a_double_kill(int doubleKills, params int[] ticks)
    {
        using var fight = new Fight();
        var enemies = new Stack<EntityHandle>(ticks.Select(_ => fight.AddEnemy(10)).ToArray());
        fight.Wait(40);
        // The tick in which an action given to Do now would run.
        var begin = fight.Tick + 1;
        // Deaths of the same tick share one attack, because each Do uses up a tick of its own.
        foreach (var deaths in ticks.GroupBy(tick => tick))
        {
            // Stops one tick early, since Do acts in the next one. For 0 and 31 the second wait is
            // 30 ticks, and the blow falls at begin + 31.
            fight.Wait(begin + deaths.Key - 1 - fight.Tick);
            var dying = deaths.Select(_ => enemies.Pop()).ToArray();
            fight.Do(frame => { new Attack(Nobody, 10, DamageType.Character).AddMultipleTargets(dying).Perform(frame); });
        }
        // Each death belongs to one pair at most: three at once give 1, four give 2. A gap of 30
        // ticks still counts and 31 does not, yet in 0, 31, 33 the last two make a pair.
        Assert.Equal(doubleKills, fight.Frame.Global.gameplayData.doubleKills);
    }

    [Fact]
    public void Kills_count_by_kind_and_cause_but_allies_and_whom_nobody_beat_do_not()
    {
        using var fight = new Fight();
        var (hero, saw) = (fight.AddHero(100), fight.Do(frame => frame.Create()));
        fight.Do(frame => frame.Set(saw, new EnviroMechanic { enviroMechanicId = EnviroMechanicId.Saw }));
        fight.Hit(saw, fight.AddEnemy(10), 10, DamageType.EnviroMechanic);
        fight.Hit(hero, fight.AddEnemy(10, kind: "champion"), 10, DamageType.Spell);
        fight.Hit(hero, fight.AddEnemy(10), 10, DamageType.Spell | DamageType.Character);
        fight.Do(frame => frame.Signals.DashFinished(hero));
        fight.Hit(hero, fight.AddEnemy(10, kind: "troll"), 10);
        fight.Wait(91);
        fight.Hit(hero, fight.AddEnemy(10), 10);
        var ally = fight.AddEnemy(10);
        fight.Do(frame => frame.Set(ally, new AllyNPC { owner = hero }));
        fight.Hit(Nobody, ally, 10);
        var removed = fight.AddEnemy(10);
        fight.Do(frame => DeathMark.UseDeathMark(frame, removed));
        fight.Hit(Nobody, hero, 100);

        ref var counts = ref fight.Frame.Global.gameplayData;
        Assert.True(fight.Frame.Resolve(counts.npcKilledCounters).TryGet(NpcId.Skeleton, out var skeletons));
        Assert.True(fight.Frame.Resolve(counts.killedByEnviro).TryGet(EnviroMechanicId.Saw, out var sawn));
        // The four skeletons are the saw's victim, the champion, the one hit by Spell and
        // Character together, and the one after the wait. The troll is counted under another kind.
        Assert.Equal((4, 1, 1), (skeletons.allKills, skeletons.championKills, sawn));
        // Two blows carry Spell, but only one is counted. The troll falls right after the dash,
        // the last skeleton more than 91 ticks later, so one kill counts for the dash.
        Assert.Equal((1, 1, 1), (counts.killedBySpell, counts.killedBosses, counts.killsAfterDash));
    }
}
