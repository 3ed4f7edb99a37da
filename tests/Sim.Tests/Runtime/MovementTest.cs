/*
 * Checks how characters walk, fall, dash, jump, teleport and block each other, on maps drawn as
 * text. A cell is 2 units wide, x is counted from the middle of the map, and the first line lies
 * farthest along z. Tests steer a walker or start a move in its MovingObject, let ticks pass at 30
 * a second and compare places. Ranges rather than exact places are expected where a step may end a
 * little before or beyond an edge.
 */
using System.Numerics;

namespace Cairnfall.Sim.Tests;

public class MovementTest
{
    [Fact]
    public void Who_walks_into_a_wall_slides_along_it()
    {
        using var arena = new Arena("#####\n#...#\n#...#\n#...#\n#..a#\n#####");
        var walker = arena.Enter('a');
        arena.Steer(walker, 1, 1);
        arena.Wait(30);
        var place = arena.PlaceOf(walker);
        // The wall begins at x 3. The walker's radius is 0.4, and it presses into the wall by less than 0.15.
        Assert.InRange(place.X, 2.5, 2.75);
        // The wall takes the x part of the movement and leaves the z part: 5 units a second at 45
        // degrees make about 3.5 in 30 ticks.
        Assert.InRange(place.Z, arena.PlaceOf('a').Z + 3, arena.PlaceOf('a').Z + 3.6);
        // The walker faces where it is steered and not where it slides. Raw has 16 bits of
        // fraction, hence the 65536.
        Assert.Equal(45, (float)arena.Frame.Get<SimTransform>(walker).Rotation.Yaw.Raw / 65536, 0.1f);
    }

    [Fact]
    public void Who_falls_off_the_world_comes_back_beside_a_hero()
    {
        using var arena = new Arena("..b......a_____");
        var walker = arena.Enter('a');
        // This body has a hero's layer but no Hero component yet, so at the first fall there is no
        // hero to come back to.
        var hero = arena.Enter('b', "Hero");
        arena.Steer(walker, 1, 0);
        arena.Wait(15);
        Assert.False(arena.Mover(walker).gravitionalMovement.isGrounded);
        arena.Steer(walker, 0, 0);
        arena.Wait(70);
        // One unit beside the middle of a's cell is the edge of the ground, where the walker left
        // it.
        Assert.InRange(Vector3.Distance(arena.PlaceOf(walker), arena.PlaceOf('a') + Vector3.UnitX), 0, 0.3);

        arena.Do(frame => frame.Set(hero, new Hero()));
        arena.Steer(walker, 1, 0);
        arena.Wait(15);
        arena.Steer(walker, 0, 0);
        arena.Wait(70);
        // With a Hero in the match the walker comes back near him instead, 14 units from the
        // edge's cell.
        Assert.InRange(Vector3.Distance(arena.PlaceOf(walker), arena.PlaceOf('b')), 0, 2);
        // After the return the walker must be on its usual layer again, or it could not be hit as
        // an enemy.
        Assert.Equal(GameLayers.Table.IndexOf("NPC"), arena.Frame.Get<SimCollider>(walker).Layer);
    }

    [Fact]
    public void A_dash_leads_through_enemies_and_not_through_walls()
    {
        using var arena = new Arena("#a.b......#");
        arena.Enter('b');
        var hero = arena.Enter('a', "Hero");
        arena.Do(frame =>
        {
            ref var mover = ref frame.Get<MovingObject>(hero);
            // This mask makes the dash ignore the enemy in its way. With the usual one a body
            // stops it, as the last test shows.
            mover.StandardMovementMask = LayerUtils.GetDashObstaclesMask(frame);
            // A dash without a direction is refused, and so is a second one while the first is
            // running.
            Assert.False(mover.TryPerformDash(FixedVec3.Zero, 4, 16));
            Assert.True(mover.TryPerformDash(new(1, 0, 0), 8, 16));
            Assert.False(mover.TryPerformDash(new(1, 0, 0), 8, 16));
        });
        // 8 units in steps of 16/30: the 15th reaches it, or the one after when rounding eats a little.
        arena.Wait(14);
        Assert.False(arena.Mover(hero).CanPerformDash);
        while (!arena.Mover(hero).dashMovement.dashFinishedOneFrame)
            arena.Wait(1);
        // The upper end allows one step of 0.53 beyond the 8 units.
        Assert.InRange(arena.PlaceOf(hero).X - arena.PlaceOf('a').X, 7.99, 8.54);

        // The next dash starts in the very tick in which the last one reports its end, and it has
        // to clear that report.
        arena.Do(frame => frame.Get<MovingObject>(hero).TryPerformDash(new(1, 0, 0), 16, 16));
        Assert.False(arena.Mover(hero).dashMovement.dashFinishedOneFrame);
        arena.Wait(31);
        // The wall begins at x 9. Less the radius of 0.4 that is 8.6, and the hero may press in by
        // up to 0.15.
        Assert.InRange(arena.PlaceOf(hero).X, 8.0, 8.75);
        // A dash that was stopped by a wall also ends in its time, 16 units at 16 a second, and
        // frees the hero for the next.
        Assert.True(arena.Mover(hero).CanPerformDash);
    }

    /// <summary>
    /// A long step ends beyond the edge of what it meets. In a doorway the wall beside the gate must not lead through it, and
    /// no character climbs a fence.
    /// </summary>
    [Theory]
    [InlineData('o')]
    [InlineData('-')]
    public void No_dash_leads_through_a_shut_doorway(char gate)
    {
        using var arena = new Arena($"......\n##{gate}{gate}##\n##..##\n......\n..a...\n......");
        var hero = arena.Enter('a', "Hero");
        // Each round puts the hero back before the gate, at another spot across the doorway and
        // with another direction, so that the wall on either side is tried as well.
        for (var degrees = -80; degrees <= 80; degrees += 4)
        {
            arena.Do(frame =>
            {
                frame.Get<SimTransform>(hero).Position =
                    arena['a'] + new FixedVec3(1 + Fixed.Ratio(degrees, 100), 0, Fixed.Ratio(465, 100));
                frame.Get<MovingObject>(hero).TryPerformDash(FixedQuat.FromYaw(degrees).Forward, 5, 20);
            });
            // The dash takes a quarter of a second, under 8 ticks, so it is over before the next
            // round starts one.
            arena.Wait(10);
            Assert.InRange(arena.PlaceOf(hero).Z - arena.PlaceOf('a').Z, 4, 4.76);
            Assert.Equal(0, arena.PlaceOf(hero).Y);
        }
    }

    [Fact]
    public void A_fence_stops_walkers_and_lets_a_jump_over()
    {
        using var arena = new Arena("b.\n..\n--\n..\na.");
        var walker = arena.Enter('a');
        arena.Steer(walker, 0, 1);
        arena.Wait(60);
        // The fence begins at z 4, so a walker with a radius of 0.4 stops at about 3.6.
        Assert.InRange(arena.PlaceOf(walker).Z, 3.2, 3.8);

        arena.Do(frame => frame.Get<MovingObject>(walker).TryPerformJump(
            frame, frame.Get<SimTransform>(walker).Position, arena['b'], 2, Fixed.Half));
        var highest = 0f;
        while (!arena.Mover(walker).jumpMovement.jumpFinishedOneFrame)
        {
            arena.Wait(1);
            highest = Math.Max(highest, arena.PlaceOf(walker).Y);
        }
        // The height is seen only once a tick, so the top of 2 may fall between two looks.
        Assert.InRange(highest, 1.95, 2);
        Assert.Equal(arena.PlaceOf('b'), arena.PlaceOf(walker));
    }

    [Fact]
    public void Whoever_teleports_is_out_of_reach_until_he_has_arrived()
    {
        using var arena = new Arena("a....b");
        var walker = arena.Enter('a');
        var told = arena.Hear<SimEvent>(said => said.GetType().Name);
        arena.Do(frame => frame.Get<MovingObject>(walker).TryPerformTeleport(frame, walker, arena['a'], arena['b'], Fixed.Half));
        arena.Wait(15);
        // After half a second the walker is already at its goal but still on layer 0. It gets its
        // own layer back one tick later.
        Assert.Equal((arena.PlaceOf('b'), 0), (arena.PlaceOf(walker), arena.Frame.Get<SimCollider>(walker).Layer));
        arena.Wait(1);
        Assert.Equal(GameLayers.Table.IndexOf("NPC"), arena.Frame.Get<SimCollider>(walker).Layer);
        Assert.Equal([nameof(EventMovingObjectBeginTeleport), nameof(EventMovingObjectFinishTeleport)], told);
    }

    /// <summary>The enemies spawn on one spot with the same goal, where they could block each other for ever.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(8)]
    public void Enemies_that_stand_in_each_other_come_apart(int count)
    {
        using var arena = new Arena("............\n............\n....a.......\n............");
        var pack = Enumerable.Range(0, count).Select(_ => arena.Enter('a')).ToArray();
        foreach (var enemy in pack)
            arena.Steer(enemy, 1, 0);
        arena.Wait(45);
        var places = pack.Select(arena.PlaceOf).ToArray();
        Assert.All(places, place => Assert.True(place.X > arena.PlaceOf('a').X));
        // Each enemy is compared with those before it, so every pair is checked once. The 100 is
        // merely an open end for the range.
        for (var i = 0; i < count; i++)
            Assert.All(places[..i], other => Assert.InRange(Vector3.Distance(other, places[i]), 0.6, 100));
    }

    [Fact]
    public void Enemies_that_run_into_each_other_stand_still()
    {
        using var arena = new Arena("a..b");
        var (left, right) = (arena.Enter('a'), arena.Enter('b'));
        arena.Steer(left, 1, 0);
        arena.Steer(right, -1, 0);
        arena.Wait(30);
        var places = (arena.PlaceOf(left), arena.PlaceOf(right));
        // Two radii of 0.4 make 0.8, and the bodies may press into each other by a little.
        Assert.InRange(places.Item2.X - places.Item1.X, 0.6, 0.8);
        arena.Wait(10);
        Assert.Equal(places, (arena.PlaceOf(left), arena.PlaceOf(right)));
    }

    [Fact]
    public void Modifiers_slow_and_hold_whoever_walks()
    {
        using var arena = new Arena("a.........");
        var walker = arena.Enter('a');
        arena.Do(frame => frame.Get<AllModifiersComponent>(walker).ActivateModifier(
            frame, ModifierType.IceSlow, 1, (ParameterType.SlowDown, 40)));
        arena.Steer(walker, 1, 0);
        arena.Wait(5);
        // The usual speed is 5, and a slow of 40 percent leaves 3.
        Assert.Equal(3, arena.Mover(walker).standardMovement.visibleMovementSpeed.Raw / 65536.0, 0.01);

        arena.Do(frame => frame.Get<AllModifiersComponent>(walker).ActivateModifier(frame, ModifierType.Root, 1));
        // The root needs a tick to take hold, so the place is noted after it. The 10 ticks that
        // follow lie within its one second.
        arena.Wait(1);
        var place = arena.PlaceOf(walker);
        arena.Wait(10);
        Assert.False(arena.Mover(walker).standardMovement.isMoving);
        Assert.Equal(place, arena.PlaceOf(walker));
    }

    [Fact]
    public void Who_runs_against_a_wall_notices_it_every_third_of_a_second()
    {
        using var arena = new Arena("a..#");
        var walker = arena.Enter('a');
        arena.Do(frame => frame.Set(walker, new AI()));
        arena.Steer(walker, 1, 0);
        // Asks once per Do and never waits: each Do moves the match on by a tick.
        string Notices(int ticks) => string.Concat(Enumerable.Range(0, ticks).Select(_ => arena.Do(frame =>
            SimulationHacks.uHacks.IsNotMoving(frame, walker, ref frame.Get<AI>(walker)) ? 'x' : '.')));
        // The wall is 5 units away, less the radius 4.6. At 5 units a second that takes about 28
        // ticks, so during the first 25 the walker still gets ahead.
        Assert.DoesNotContain('x', Notices(25));
        // Three notices, each 11 ticks after the last: a third of a second and one tick more.
        Assert.Contains("x..........x..........x", Notices(45));
    }

    [Fact]
    public void A_crowd_on_the_move_makes_no_garbage()
    {
        using var arena = new Arena("##########\n#..o.....#\n#......o.#\n#.a......#\n##########");
        var crowd = Enumerable.Range(0, 60).Select(_ => arena.Enter('a')).ToArray();
        // The remainders spread the crowd in many directions, so that they run into each other,
        // the walls and the obstacles while they are pushed.
        for (var i = 0; i < crowd.Length; i++)
            arena.Steer(crowd[i], i % 7 - 2, i % 5 - 1);
        arena.Do(frame => Array.ForEach(crowd, one => frame.Get<PushableObject>(one).TryPush(frame, new(1, 0, 0), 9, 1)));
        arena.Wait(20);
        Assert.Equal(0, arena.Garbage);
    }

    /// <summary>Speeds are in units a second. From 6 on, the body's step is made in parts.</summary>
    [Theory]
    [InlineData(5, false)]
    [InlineData(9, false)]
    [InlineData(14, true)]
    public void A_body_stops_a_mover_at_any_speed(int speed, bool isLunge)
    {
        using var arena = new Arena("#a.b......#");
        var enemy = arena.Enter('b');
        var hero = arena.Enter('a', "Hero");
        arena.Do(_ => arena.Mover(hero).standardMovement.baseSpeed = speed);
        // The lunge keeps the usual movement mask, unlike the dash that leads through enemies. Its
        // 8 units would carry it past the enemy, who is 4 units away.
        if (isLunge)
            arena.Do(_ => arena.Mover(hero).TryPerformDash(new FixedVec3(1, 0, 0), 8, speed));
        else
            arena.Steer(hero, 1, 0);
        arena.Wait(45);
        Assert.InRange(arena.PlaceOf(enemy).X - arena.PlaceOf(hero).X, 0.6, 1);
    }
}
