/*
 * Checks rules of the world perks that one number cannot show, such as limits, order and
 * exceptions. A test builds a practice ground with its perk, or a headless match where it needs
 * map pieces, then changes the state directly and reads it back. Rules that work over time only
 * answer once ticks have passed, so a wait stands between such a change and its assertion. The
 * tests share no state, only the helper IsShown.
 */
using Cairnfall.Sim.Tests.Modes;
using static Cairnfall.Sim.Tests.Perks.Scenes;

namespace Cairnfall.Sim.Tests.Perks;

/// <summary>The world perks that keep a state, and those with exceptions. PromisesTest has the plain effect of each.</summary>
public class WorldPerksTest
{
    /// <summary>Meteors land within 5 units of each hero, or within three quarters of their distance around the middle.</summary>
    [Theory]
    [InlineData(20, new[] { 0, 20 }, 5)]
    [InlineData(6, new[] { 3 }, 4.5)]
    [InlineData(0, new[] { 0 }, 0)]
    public void Heroes_that_stand_close_share_one_meteor(int distance, int[] centres, double radius)
    {
        using var ground = new PracticeGround(HeroId.Hunter, WorldPerkId.Meteor);
        ground.AddHero(distance, 0);
        // If no meteor came, SecondsWhile would stop at 20 and fall outside the range.
        Assert.InRange(ground.SecondsWhile(() => ground.All<InstantDamageAOE>().Count == 0), 4, 6.1);
        // Sorted by X to line up with the centres, which the data lists from left to right.
        var landings = ground.All<InstantDamageAOE>().Select(ground.PlaceOf).OrderBy(place => place.X).ToArray();
        // Zip stops at the shorter list, so a missing or surplus meteor would go unnoticed without
        // this count.
        Assert.Equal(centres.Length, landings.Length);
        // For heroes 6 apart the middle is 3 and the radius 6 * 3 / 4 = 4.5. The 0.1 allows for
        // rounding.
        Assert.All(landings.Zip(centres), pair => Assert.InRange(double.Hypot(pair.First.X - pair.Second, pair.First.Z), 0, radius + 0.1));
    }

    /// <summary>A wave is too rare for the count in BridgesTest to notice.</summary>
    [Fact]
    public void Meteors_make_no_garbage()
    {
        using var ground = new PracticeGround(HeroId.Hunter, WorldPerkId.Meteor);
        // The hero has to outlast 80 seconds of meteors.
        ground.Do(frame => ground.Component<AllModifiersComponent>().ActivateModifier(frame, ModifierType.Immune, 0));

        // A garbage collection that another test sets off can add to this thread's count, so one clean stretch is enough.
        var counts = Enumerable.Range(0, 4).Select(_ => ground.After(20).GarbageSoFar).ToList();
        // Four readings make three stretches. Counts of 5, 6, 6, 7 pass by the middle pair. The
        // first 20 seconds lie before the first reading and are not judged.
        Assert.Contains(counts.Zip(counts.Skip(1)), stretch => stretch.First == stretch.Second);
    }

    [Fact]
    public void The_imp_waits_until_there_is_room_for_it()
    {
        using var ground = new PracticeGround(HeroId.Hunter, WorldPerkId.ImpNpcSpawning);
        var thicket = ground.AddBlock("NotWalkable", 0, 0, 8, 8);
        ground.Do(frame => frame.Remove<MovingObject>(ground.Hero));
        // The wait has to go beyond the moment at which the imp is due, so that only the block can
        // be holding it back.
        Assert.Empty(ground.After(65).All<ImpNpc>());
        ground.Do(frame => frame.Destroy(thicket));
        // Such a short wait shows that the imp keeps trying and does not skip its turn until the
        // next one.
        Assert.InRange(ground.SecondsWhile(() => ground.All<ImpNpc>().Count == 0), 0, 3.1);
    }

    /// <summary>The link burns up to a distance of 8 units and is shown up to 10.</summary>
    [Fact]
    public void A_stretched_link_stays_for_a_while_without_hurting()
    {
        using var ground = new PracticeGround(HeroId.Hunter, WorldPerkId.HeroLink);
        var (target, companion) = (ground.Target(Fixed.Ratio(3, 10), 3), ground.AddHero(0, 7));
        var states = new List<string>();
        // The order matters: 9 comes once before the link is lost at 11 and once after, and the
        // two must differ.
        foreach (var distance in (int[])[7, 9, 11, 9, 7])
        {
            ground.Do(frame => frame.Get<SimTransform>(companion).Position.Z = ground.Component<SimTransform>().Position.Z + distance);
            // Lost grows over the whole test, so each distance needs its own starting value.
            var before = ground.Lost(target);
            // The left half of the pair plays the second and the right half then looks at the
            // link, so both describe the same moment.
            states.Add((ground.After(1).Lost(target) > before, IsShown(ground.Frame)) switch
            {
                (true, true) => "burns",
                (false, var isShown) => isShown ? "shown" : "off",
                _ => "burns unseen",
            });
        }
        // At the first 9 the link is stretched but holds. After 11 has torn it, 9 is too far to
        // join it again, and only 7 does.
        Assert.Equal(["burns", "shown", "off", "off", "burns"], states);
    }

    [Fact]
    public void Three_heroes_have_three_links_and_each_of_them_burns()
    {
        using var ground = new PracticeGround(HeroId.Hunter, WorldPerkId.HeroLink);
        // With heroes at (0, 0), (0, 5) and (5, 0), each target stands within half a unit of a
        // different side of the triangle. The longest side is about 7.1, still below the 8 up to
        // which a link burns.
        EntityHandle[] targets = [ground.Target(Fixed.Half, 2), ground.Target(3, Fixed.Half), ground.Target(3, Fixed.Ratio(5, 2))];
        ground.AddHero(0, 5);
        ground.AddHero(5, 0);
        // Three heroes make three pairs. The second that passes here also gives the links time to
        // burn before the targets are read.
        Assert.Equal(3, ground.After(1).All<HeroLink>().Count);
        Assert.All(targets, target => Assert.True(ground.Lost(target) > 0));
    }

    [Fact]
    public void A_wall_of_the_map_breaks_the_link()
    {
        var config = new RuntimeConfig { GameStage = 2, worldPerks = [new(WorldPerkId.HeroLink, 1)] };
        using var match = new HeadlessMatch(config, "start-landing");
        var (first, second) = (match.Do(RoomMatch.CreateHero), match.Do(RoomMatch.CreateHero));
        match.Wait(2);
        // The link has to be there first, or its absence at the end would prove nothing.
        Assert.True(IsShown(match.Frame));
        var wall = match.Frame.Find<SimMap>(match.Frame.Map)!.Colliders.First(solid => solid.Layer == GameLayers.Table.IndexOf("Wall"));
        match.Do(frame =>
        {
            // Three units on either side of the wall make a distance of 6. A link burns up to 8,
            // so only the wall can break this one.
            foreach (var (hero, z) in ((EntityHandle, int)[])[(first, -3), (second, 3)])
                frame.Get<SimTransform>(hero).Position = new(wall.Position.X, 0, wall.Position.Z + z);
        });
        match.Wait(1);
        Assert.False(IsShown(match.Frame));
    }

    [Fact]
    public void The_countdown_cannot_take_a_victory_away()
    {
        using var ground = new PracticeGround(HeroId.Hunter, WorldPerkId.TimedGameplay);
        var begun = ground.Hear<EventTimedGameplayActivate>(start => $"{start.Tick / 30}s: {start.timeToCount}");
        var ended = ground.Hear<EventGameOver>(end => end.isWin ? "won" : "lost");
        // The countdown starts at 5 seconds and runs for 420, so it ends at 425. The jump leads
        // from 6 to 424, the victory falls just before the end, and the last 6 seconds run past
        // it. A countdown still at work would add a "lost" to the list.
        ground.After(6).Then(frame => frame.Global.simulationTime += 418).Then(frame => frame.Signals.GameVictory()).After(6);
        Assert.Equal(["5s: 420", "won"], [.. begun, .. ended]);
    }

    [Fact]
    public void A_paper_world_knows_no_health_from_equipment_and_no_half_revives()
    {
        using var ground = new PracticeGround(
            HeroId.Warrior, WorldPerkId.FragileLife, Item(ItemEffectId.Health, 100), Item(ItemEffectId.IncreaseHealth, 10));
        // The two worn effects would raise the health above 30 if equipment counted.
        Assert.Equal((30, 30), (ground.HeroHealth, ground.HeroMaxHealth));
        // The perk must be taken before the kill, since it is what brings the hero back.
        ground.Take(HeroPerkId.HeroResurrection).Kill(ground.Hero);
        Assert.Equal(30, ground.After(3).HeroHealth);
    }

    [Fact]
    public void A_fallen_ally_leaves_a_bomb_and_a_fallen_hero_does_not()
    {
        using var ground = new PracticeGround(HeroId.Shaman, WorldPerkId.EnemiesExplodeLikeBarrels);
        ground.Kill(ground.AddAlly());
        ground.Kill(ground.Hero);
        // Two bombs would mean that the hero left one as well, and none that the ally did not.
        Assert.Single(ground.All<ExplosiveObject>());
    }

    [Fact]
    public void A_bomb_is_as_strong_as_the_place_where_it_lies_and_the_last_to_fall_leave_none()
    {
        var config = new RuntimeConfig { Seed = 7, GameStage = 1, worldPerks = [new(WorldPerkId.EnemiesExplodeLikeBarrels, 1)] };
        using var match = new HeadlessMatch(config, "start-landing", "std-stepping-ford", "bridge-planks");
        // Two enemies, so that one is still there when the victory is signalled. They enter module
        // 1, the index expected of the bomb below.
        var enemies = match.Do(frame => Enumerable.Range(1, 2)
            .Select(_ => HeadlessMatch.Enter(frame, 1, new(0, 0, 20), new Npc { npcConfig = new(AssetId.Of("enemies/skeleton")) }))
            .ToList());
        match.Do(frame => DeathMark.UseDeathMark(frame, enemies[0]));
        match.Do(frame => frame.Signals.GameVictory());
        // Leaves out explosives that belong to the map, which would spoil the count.
        var bombs = match.Frame.Living<ExplosiveObject>().Where(thing => match.Frame.HasNot<MapEntity>(thing));
        // Exactly one bomb may be left, the one of the enemy that fell before the victory.
        Assert.Equal(1, match.Frame.Get<EnviroMechanic>(Assert.Single(bombs)).moduleIndex);
    }

    /// <summary>
    /// Single throws unless there is exactly one link, so this suits matches of two heroes. A
    /// broken link must still exist as an entity, merely inactive.
    /// </summary>
    private static bool IsShown(Frame frame) =>
        frame.Get<HeroLink>(frame.Living<HeroLink>().Single()).connectedEntitiesStruct.activeConnection;
}
