/*
 * Stages small fights between one hero and an enemy that creates pots, roots, minions, shots or
 * coins, then checks how many appear, when, and what they do. Each test opens its own Skirmish,
 * calls the enemy at a place, and lets time pass with Wait or WaitUntil. Event listeners fill
 * plain lists while those waits run, so a listener has to be attached before the wait that should
 * feed it. Waits and recorded times are in ticks, thirty to the second.
 */
namespace Cairnfall.Sim.Tests.Enemies;

/// <summary>The kinds that work by creating other entities: thrower, treant, barrow, shaman and imp.</summary>
public class SummonersTest
{
    /// <summary>The ring has room for five pots beside the one in the middle.</summary>
    [Theory]
    [InlineData(4, 4)]
    [InlineData(1, 1)]
    [InlineData(9, 6)]
    [InlineData(0, 0)]
    public void A_thrower_lobs_as_many_pots_as_fit_and_only_one_hits(int wanted, int thrown)
    {
        using var fight = new Skirmish();
        var thrower = fight.Call(NpcId.BallisticMan, 8, 0);
        fight.Do(frame => frame.Get<BallisticManNpc>(thrower).projectilesCount = wanted);
        // A thrower told to throw nothing must reach this state too, so the wait depends on him
        // and not on pots being there.
        fight.WaitUntil(() => fight.StateOf(thrower) == "Rest");
        fight.Wait(2);

        var pots = fight.All<BallisticProjectile>();
        Assert.Equal(thrown, pots.Count);
        // Four pots must give the sorted distances 0, 1.8, 1.8, 1.8 from the hero. With no pots
        // both sequences are empty and equal.
        Assert.Equal(pots.Select((_, index) => index == 0 ? 0 : 1.8), pots.Select(pot => Math.Round(fight.Distance(pot), 1)).Order());
        // The one match allowed is the pot itself, at distance 0, so no two outer pots may be
        // closer than 1.9. Five spread evenly on a ring of radius 1.8 are 2.1 apart, while six
        // would be only 1.8 apart.
        Assert.All(pots.Skip(1), pot => Assert.Single(pots.Skip(1), other => Apart(pot, other) < Fixed.Ratio(19, 10)));
        // Halfway between the middle pot and an outer one the hero is about 0.9 from both, so two
        // pots could reach him. A lone pot has no partner to average with and already comes down
        // on him.
        if (thrown > 1)
            fight.Do(frame => frame.Get<SimTransform>(fight.Hero).Position = (fight.PlaceOf(pots[0]) + fight.PlaceOf(pots[1])) / 2);
        fight.Wait(40);
        // One pot does 60, and four or six must do no more than that.
        Assert.Equal(thrown > 0 ? 60 : 0, fight.Wounds);

        Fixed Apart(EntityHandle one, EntityHandle other) => FixedVec3.Distance(fight.PlaceOf(one), fight.PlaceOf(other));
    }

    [Fact]
    public void Roots_hold_the_hero_and_are_gone_when_they_let_go()
    {
        using var fight = new Skirmish();
        var strikes = fight.Hear<EventRootPerformedHit>(strike => $"{(bool)strike.isHit}");
        fight.Call(NpcId.Treant, 6, 0);
        fight.WaitUntil(() => strikes.Count == 1);
        // The hero is still held 34 ticks after the strike, and 4 ticks later the effect must be
        // gone.
        fight.Wait(34);
        Assert.True(fight.Suffers(fight.Hero, ModifierType.Root));
        fight.Wait(4);
        Assert.Empty(fight.All<SpellEffect>());

        // The effect exists before its strike is reported. Moving the hero in that gap makes the
        // second strike miss, which is recorded as "False".
        fight.WaitUntil(() => fight.All<SpellEffect>().Count > 0);
        fight.Put(fight.Hero, 0, 3);
        fight.WaitUntil(() => strikes.Count == 2);
        Assert.Equal(["True", "False"], strikes);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(10)]
    public void A_treant_grows_up_five_units_from_a_hero_who_is_too_near_or_too_far(int distance)
    {
        using var fight = new Skirmish();
        var arrivals = fight.HearTicks<EventMovingObjectFinishTeleport>();
        var treant = fight.Call(NpcId.Treant, distance, 0);
        fight.WaitUntil(() => arrivals.Count == 1);

        Assert.InRange(fight.Distance(treant), 4.5f, 5.1f);
    }

    [Fact]
    public void A_barrow_keeps_three_minions_of_its_own_alive_and_a_reused_one_starts_afresh()
    {
        // Opened before the fight and therefore disposed after it, so errors logged while the
        // fight is torn down still find a listener.
        using var log = new LogLines(LogLevel.Error);
        using var fight = new Skirmish();
        var barrow = fight.Call(NpcId.KurhanSpawnerNpc, 8, 0);
        var births = new List<int>();
        // The event is not filtered by kind, so this notes the tick of whatever NPC is initialized
        // from here on.
        fight.Game.Events.Subscribe<EventNpcInitialized>(births, _ => births.Add(fight.Frame.Number));
        fight.WaitUntil(() => births.Count == 1);
        Assert.True(fight.Suffers(fight.All<MinionNpc>()[0], ModifierType.SteeringDisabled));
        fight.Wait(20 * 30);
        // Whole division turns a gap of 150 to 179 ticks into 5 seconds. Two gaps also mean
        // exactly three births: without the limit a fourth would have come after about 15 of the
        // 20 seconds.
        Assert.Equal([5, 5], births.Zip(births.Skip(1), (one, next) => (next - one) / 30));

        fight.Hit(fight.Hero, fight.All<MinionNpc>()[0], 1000);
        fight.Wait(6);
        // The dead minion is replaced within 6 ticks, not after another 5 seconds.
        Assert.Equal((4, 3), (births.Count, fight.All<MinionNpc>().Count));

        fight.Bury(barrow);
        // The same handle comes back, so the new barrow occupies the old one's entity. The three
        // old minions still live, and a fourth appears only if the barrow no longer counts them as
        // its own.
        Assert.Equal(barrow, fight.Call(NpcId.KurhanSpawnerNpc, 8, 0));
        fight.Wait(6);
        Assert.Equal(4, fight.All<MinionNpc>().Count);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void A_shaman_shoots_between_summonings_which_shrink_as_minions_gather()
    {
        using var fight = new Skirmish();
        var summonings = fight.HearTicks<EventShamanSkeletonSpawning>();
        var shots = fight.HearTicks<EventProjectileCreated>();
        fight.Call(NpcId.Shaman, 6, 0);
        var alive = new List<int>();
        while (alive.Count < 4)
        {
            // The length of alive is the number of summonings already counted, so this waits for
            // the next one.
            fight.WaitUntil(() => summonings.Count > alive.Count);
            fight.Wait(3);
            alive.Add(fight.All<MinionNpc>().Count);
        }

        // The summonings add 3, 3, 1 and 0 minions.
        Assert.Equal([3, 6, 7, 7], alive);
        // Pairs each summoning with the one before it, the first with tick 0. Shots in the very
        // tick of a summoning count for neither side.
        Assert.All(summonings.Prepend(0).Zip(summonings), pair => Assert.InRange(
            shots.Count(shot => shot > pair.First && shot < pair.Second), 2, 3));
    }

    [Fact]
    public void A_shaman_that_is_stunned_as_its_minions_rise_still_waits_for_its_cooldown()
    {
        using var fight = new Skirmish();
        var summonings = fight.HearTicks<EventShamanSkeletonSpawning>();
        var shaman = fight.Call(NpcId.Shaman, 6, 0);
        fight.WaitUntil(() => summonings.Count == 1);
        // The stun falls on the tick the summoning is reported, when a cooldown that starts only
        // later could be lost.
        fight.Stun(shaman, Fixed.Half);
        fight.WaitUntil(() => summonings.Count == 2);
        // The cooldown is in seconds and the recorded times are in ticks.
        Assert.True(summonings[1] - summonings[0] > fight.Frame.Get<ShamanNpc>(shaman).spawnCooldown * Frame.TicksPerSecond);
    }

    [Fact]
    public void An_imp_runs_away_and_drops_a_coin_at_every_hit()
    {
        using var fight = new Skirmish();
        var imp = fight.Call(NpcId.IMP, 4, 0);
        fight.Wait(90);
        Assert.True(fight.Distance(imp) > 7);

        for (var hit = 0; hit < 3; hit++)
            fight.Hit(fight.Hero, imp, 1);
        Assert.Equal(3, fight.All<Collectible>().Count);
    }
}
