/*
 * Checks how enemies and a companion find their places around the hero: that they reach him, keep
 * apart, come to his side and get past rocks. Each test places the figures in a Skirmish and lets
 * it run, then judges the positions or the attack events gathered on the way. Several rules must
 * hold throughout, so those tests step the fight tick by tick and keep the worst value seen, such
 * as the least distance or the longest step.
 */
namespace Cairnfall.Sim.Tests.Enemies;

public class CrowdTest
{
    [Fact]
    public void Twenty_five_enemies_reach_the_hero_and_make_no_garbage()
    {
        using var log = new LogLines(LogLevel.Error);
        using var fight = new Skirmish();
        // A set counts an enemy once however often it strikes, so the check below is about how
        // many took part.
        var strikers = new HashSet<EntityHandle>();
        fight.Game.Events.Subscribe<EventNpcPerformedAttack>(this, blow => strikers.Add(blow.objectRef));
        NpcId[] kinds = [NpcId.Skeleton, NpcId.Skeleton, NpcId.Skeleton, NpcId.SkeletonMage, NpcId.Shield];
        // Two rows: the first 13 stand at z 5 from x -12 to 12, the other 12 at z -6 from x -12 to
        // 10. The kinds repeat in fives, which gives 15 skeletons, 5 mages and 5 shield bearers.
        var crowd = Enumerable.Range(0, 25).Select(i => fight.Call(kinds[i % 5], 2 * (i % 13) - 12, i < 13 ? 5 : -6)).ToList();
        fight.Wait(600);

        // Around one hero there is room for a dozen; shots fly over them.
        Assert.All(crowd, enemy => Assert.InRange(fight.Distance(enemy), 0.8f, 8));
        Assert.InRange(strikers.Count, 12, 25);
        Assert.Empty(log.Errors);

        // A tick that is busier than any before may still allocate a few events.
        var busy = 0;
        for (var tick = 0; tick < 100; tick++)
        {
            fight.Wait(1);
            busy += fight.Garbage > 0 ? 1 : 0;
        }
        Assert.InRange(busy, 0, 8);
    }

    [Theory]
    [InlineData(NpcId.Skeleton, false, 0.85)]
    [InlineData(NpcId.Skeleton, true, 1.1)]
    [InlineData(NpcId.Giant, false, 1.1)]
    public void Nobody_stays_inside_the_hero(NpcId kind, bool isChampion, double least)
    {
        using var fight = new Skirmish();
        var enemy = fight.Call(kind, 0, 0, isChampion);
        fight.Wait(60);
        Assert.InRange(fight.Distance(enemy), least, 3);
    }

    /// <summary>The camera looks from the south, so an enemy straight before or behind the hero would hide him or merge with him.</summary>
    [Theory]
    [InlineData(NpcId.Skeleton, false, 5)]
    [InlineData(NpcId.Skeleton, false, -5)]
    [InlineData(NpcId.Skeleton, true, 5)]
    [InlineData(NpcId.Shield, false, -5)]
    [InlineData(NpcId.Giant, false, 6)]
    public void An_enemy_that_comes_in_line_with_the_camera_strikes_from_the_heros_side(NpcId kind, bool isChampion, int from)
    {
        using var fight = new Skirmish();
        var blows = fight.HearTicks<EventNpcPerformedAttack>();
        var enemy = fight.Call(kind, 0, from, isChampion);
        fight.WaitUntil(() => fight.Wounds > 0, "it never hits");
        // The first wound alone could come from a lucky approach; a third blow shows that the
        // enemy can go on striking from the place it settled in.
        fight.WaitUntil(() => blows.Count > 2, "it no longer strikes");
        var apart = fight.PlaceOf(enemy) - fight.PlaceOf(fight.Hero);
        // It starts with its distance almost wholly along z, which would fail here; to pass it
        // must have walked round until x dominates.
        Assert.True(Fixed.Abs(apart.X) > Fixed.Abs(apart.Z), $"{apart}");
    }

    [Fact]
    public void Enemies_who_make_for_the_same_side_of_the_hero_do_not_step_into_each_other()
    {
        using var fight = new Skirmish();
        // Places all five nearly in one line: x runs from 0.1 to 0.5, and z is 4, 5, 6, -5 and -7.
        // The small x inclines them to the same side.
        EntityHandle[] crowd =
            [.. Enumerable.Range(0, 5).Select(i => fight.Call(NpcId.Skeleton, Fixed.Ratio(i + 1, 10), i < 3 ? 4 + i : 1 - 2 * i))];
        // Comparing the indices takes each pair once and no enemy with itself: five enemies make
        // ten pairs.
        var pairs = crowd.SelectMany(one => crowd.Where(other => other.Index > one.Index), (one, other) => (one, other)).ToList();
        fight.WaitUntil(() => fight.Wounds > 0);
        var least = Fixed.MaxValue;
        for (var tick = 0; tick < 300; tick++)
        {
            fight.Wait(1);
            foreach (var (one, other) in pairs)
                least = Fixed.Min(least, FixedVec3.Distance(fight.PlaceOf(one), fight.PlaceOf(other)));
        }
        Assert.True(least > Fixed.Half, $"Two are only {least} apart.");
    }

    /// <summary>An enemy that made for the nearer side of the hero would stop at the rock, just out of reach.</summary>
    [Theory]
    [InlineData(-7, 2, 4)]
    [InlineData(7, -4, -4)]
    public void An_enemy_reaches_a_hero_who_stands_beside_a_rock(int x, int z, int from)
    {
        using var fight = new Skirmish();
        fight.Put(fight.Hero, x, z);
        // The enemy starts slightly farther out than the hero, at x -7.35 for -7 and 7.35 for 7,
        // which makes the side by the rock the nearer one.
        fight.Call(NpcId.Skeleton, x + Fixed.Ratio(x, 20), z + from);
        fight.WaitUntil(() => fight.Wounds > 0);
    }

    [Fact]
    public void A_companion_gets_past_a_hero_who_stands_beside_a_rock()
    {
        using var fight = new Skirmish();
        fight.Put(fight.Hero, -11, 2);
        var companion = fight.Do(frame => BotFactory.CreateBot(frame, new()
        {
            heroId = HeroId.Warrior, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")),
        }));
        fight.Put(companion, Fixed.Ratio(-108, 10), 0);
        // The stunned shield bearer stands beyond the hero at z 6, so the companion's way to it
        // from z 0 leads past him.
        fight.Stun(fight.Call(NpcId.Shield, -11, 6), 60);
        fight.WaitUntil(() => fight.PlaceOf(companion).Z > fight.PlaceOf(fight.Hero).Z);
    }

    [Fact]
    public void An_enemy_stays_where_its_warning_shows_the_blow()
    {
        using var fight = new Skirmish();
        var warnings = fight.HearTicks<EventNpcAttackWarning>();
        var enemy = fight.Call(NpcId.Giant, 0, 1);
        fight.WaitUntil(() => warnings.Count > 0);
        var place = fight.PlaceOf(enemy);
        fight.Put(fight.Hero, 0, 0);
        // Twenty ticks stay within the giant's warning of 32, so the blow has not yet fallen and
        // the place must match exactly.
        fight.Wait(20);
        Assert.Equal(place, fight.PlaceOf(enemy));
    }

    /// <summary>A champion is almost as wide as its reach: beside a hero who runs, it would wait in vain for him to stand still.</summary>
    [Theory]
    [InlineData(NpcId.Skeleton, false)]
    [InlineData(NpcId.Skeleton, true)]
    [InlineData(NpcId.Shield, true)]
    [InlineData(NpcId.Giant, true)]
    public void An_enemy_strikes_at_a_hero_who_runs_up_and_down_and_never_outruns_its_own_walk(NpcId kind, bool isChampion)
    {
        using var fight = new Skirmish();
        var blows = fight.HearTicks<EventNpcPerformedAttack>();
        var enemy = fight.Call(kind, 1, 5, isChampion);
        // The speed is per second; divided by the tick rate it is the longest step a plain walk
        // allows in one tick.
        var walk = fight.Frame.Get<MovingObject>(enemy).standardMovement.baseSpeed / Frame.TicksPerSecond;
        var (place, longestStep) = (fight.PlaceOf(enemy), Fixed.Zero);
        for (var tick = 0; tick < 900; tick++)
        {
            // Whole-number division turns the hero round every 50 ticks: 0 to 49 lead up, 50 to 99
            // down, and so on.
            var way = new FixedVec2(0, tick / 50 % 2 == 0 ? 1 : -1);
            // The loop has no Wait, because Do itself moves the fight on; the input is set anew
            // each time round.
            fight.Do(frame => frame.Get<MovingObject>(fight.Hero).standardMovement.inputMovementVector = way);
            longestStep = Fixed.Max(longestStep, FixedVec3.Distance(place, fight.PlaceOf(enemy)));
            place = fight.PlaceOf(enemy);
        }
        Assert.InRange(blows.Count, 6, 30);
        // Five per cent leaves room for rounding: a walk of 0.1 a tick may show steps up to 0.105.
        Assert.True(longestStep < walk * Fixed.Ratio(105, 100), $"a step of {longestStep} in place of {walk}");
    }
}
