/*
 * Sends walkers through drawn yards and checks what navigation tells them on the way. A test
 * places walkers with Yard, gives their pathfinder a target and calls Tick until it returns false;
 * during the ticks Legs carries out the moves and records moves, waypoints and failures, which the
 * assertions then read. Tick limits inside the loops turn a walker that never arrives into a
 * failure instead of an endless run. The cases cover obstacles, stopping, failed searches, new
 * targets on arrival, long ways, spacing and a crowd.
 */
namespace Cairnfall.Engine.Tests;

public class WalkingTest
{
    [Fact]
    public void A_walker_goes_past_a_fire_round_a_box_and_through_a_door()
    {
        using var yard = new Yard("""
            ###########
            #b........#
            #.........#
            #######.###
            #.........#
            #..####...#
            #..####...#
            #.........#
            #.........#
            #....f....#
            #.........#
            #....a....#
            ###########
            """);
        var fire = yard.Frame.Create();
        yard.Frame.Set(fire, new SimTransform { Position = yard['f'] });
        // The fire has no collider, so Legs would let the walker step into it; the distance
        // checked below comes from steering alone.
        yard.Frame.Set(fire, new NavAvoidanceObstacle { Active = true, Radius = 2, Layer = 2 });
        var walker = yard.Walker(yard['a']);
        yard.Path(walker).SetTarget(yard['b']);

        var ticks = 0;
        while (yard.Tick())
        {
            Assert.True(++ticks < 400);
            // An active walker is told exactly one move per tick.
            Assert.Equal(ticks, yard.Legs.Moves.Count);
            // A direction has length 1 at most; the thousandth leaves room for rounding.
            Assert.True(yard.Legs.Moves[^1].Length <= Fixed.Ratio(1001, 1000));
            // The walker may stray from the mesh by 0.3 at the utmost, also while it steers round
            // the fire.
            Assert.True(yard.Mesh.TryGetClosest(yard.Position(walker), Fixed.Ratio(3, 10), NavRegions.All, out _));
            Assert.True(FixedVec3.Distance(yard.Position(walker), yard['f']) > 2);
        }

        Assert.True(FixedVec3.Distance(yard.Position(walker), yard['b']) < Fixed.Half);
        Assert.Equal(WaypointFlags.Last, yard.Legs.Waypoints[^1]);
        Assert.Single(yard.Legs.Waypoints, WaypointFlags.Last);
        // The tick that ends the path returns false and is not counted in ticks, yet it tells a
        // last move of zero. That makes ticks + 1 moves, and the idle tick after it must add none.
        Assert.Equal(FixedVec2.Zero, yard.Legs.Moves[^1]);
        yard.Tick();
        Assert.Equal(ticks + 1, yard.Legs.Moves.Count);
    }

    [Fact]
    public void A_stop_is_told_once_and_at_once_and_then_others_may_steer()
    {
        using var yard = new Yard("#####\n#a.b#\n#####");
        var walker = yard.Walker(yard['a']);
        // Without a path there is nothing to stop, so no move is told.
        yard.Path(walker).Stop(yard.Frame, walker);
        Assert.Empty(yard.Legs.Moves);

        yard.Path(walker).SetTarget(yard['b']);
        yard.Tick();
        yard.Path(walker).Stop(yard.Frame, walker);
        // The stop is told from within Stop, with no tick in between. A later tick and a second
        // Stop leave the count at 2, so another system can move the entity without being
        // overruled.
        Assert.Equal([new FixedVec2(1, 0), FixedVec2.Zero], yard.Legs.Moves);

        yard.Tick();
        yard.Path(walker).Stop(yard.Frame, walker);
        Assert.Equal(2, yard.Legs.Moves.Count);
        Assert.False(yard.Path(walker).IsActive);
    }

    [Fact]
    public void A_target_behind_walls_or_without_ground_ends_the_way()
    {
        using var yard = new Yard("#####\n#a#b#\n#####");
        var walker = yard.Walker(yard['a']);
        yard.Path(walker).SetTarget(yard['b']);
        Assert.False(yard.Tick());
        Assert.Equal(1, yard.Legs.Failures);

        // Navigation takes the mesh from the map, so replacing it there leaves the walker without
        // ground, even for a target where it stands.
        yard.Map.NavMesh = new SimNavMesh();
        yard.Path(walker).SetTarget(yard['a']);
        Assert.False(yard.Tick());
        Assert.Equal(2, yard.Legs.Failures);
        Assert.Empty(yard.Legs.Waypoints);
    }

    [Fact]
    public void Who_is_sent_on_when_he_arrives_walks_on()
    {
        using var yard = new Yard("#######\n#a.c.b#\n#######");
        var walker = yard.Walker(yard['a']);
        var targets = new Queue<char>("cba");
        // Runs inside the tick, from the arrival notification, so the new target has to survive
        // the end of the old path. Otherwise Tick would return false at c or b and the final
        // distance would be wrong. When the queue is empty the path simply ends at a.
        void SendOn(EntityHandle entity)
        {
            if (targets.TryDequeue(out var next))
                yard.Path(entity).SetTarget(yard[next]);
        }
        yard.Legs.OnArrival = SendOn;
        SendOn(walker);
        for (var ticks = 0; yard.Tick(); ticks++)
            Assert.True(ticks < 300);
        Assert.True(FixedVec3.Distance(yard.Position(walker), yard['a']) < Fixed.Half);
    }

    /// <summary>The path has more corners than a pathfinder keeps, and midway the walker is thrown back to the start.</summary>
    [Fact]
    public void A_winding_way_is_found_to_its_end_also_after_a_throw()
    {
        using var yard = new Yard("""
            ###############
            #...#...#...#b#
            #.#.#.#.#.#.#.#
            #.#.#.#.#.#.#.#
            #a#...#...#...#
            ###############
            """);
        var walker = yard.Walker(yard['a']);
        yard.Path(walker).SetTarget(yard['b']);
        for (var ticks = 0; yard.Tick(); ticks++)
        {
            Assert.True(ticks < 1000);
            // Position returns a reference, so this moves the walker itself. What remains of the
            // known corners no longer fits its place, and the way must be found anew without a
            // failure.
            if (ticks == 250)
                yard.Position(walker) = yard['a'];
        }
        Assert.True(FixedVec3.Distance(yard.Position(walker), yard['b']) < Fixed.Half);
        Assert.Equal(0, yard.Legs.Failures);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(50)]
    public void A_walker_passes_another_with_the_room_that_it_asks_for(int room)
    {
        using var yard = new Yard("""
            #########
            #...b...#
            #.......#
            #...h...#
            #.......#
            #...a...#
            #########
            """);
        // The other walker has no target and stands in the middle of the straight way from a to b.
        var (other, walker) = (yard.Walker(yard['h']), yard.Walker(yard['a']));
        yard.Frame.Get<NavAvoidanceAgent>(walker).Room = Fixed.Ratio(room, 100);
        yard.Path(walker).SetTarget(yard['b']);
        var least = Fixed.MaxValue;
        while (yard.Tick())
            least = Fixed.Min(least, FixedVec3.Distance(yard.Position(walker), yard.Position(other)));
        // In hundredths of a unit. Two radii of 0.4 touch at 80, so a room of 50 asks for at least
        // 130 and allows up to 155, which rules out needlessly wide detours.
        Assert.InRange((int)(least * 100), 80 + room, 105 + room);
    }

    [Fact]
    public void A_crowd_flows_round_a_hero_and_through_a_door_without_garbage()
    {
        using var yard = new Yard("""
            ##############
            #b...........#
            #............#
            #............#
            #............#
            ######..######
            ######..######
            #............#
            #.....h......#
            #............#
            #............#
            #............#
            #a...........#
            ##############
            """);
        var hero = yard.Walker(yard['h']);
        var crowd = new List<EntityHandle>();
        for (var i = 0; i < 25; i++)
        {
            // Three rows of 9, 9 and 7 walkers, 2 units apart. Targets are mirrored in z, so that
            // the block stays inside the far room.
            var place = new FixedVec3(i % 9 * 2, 0, i / 9 * 2);
            crowd.Add(yard.Walker(yard['a'] + place));
            yard.Path(crowd[i]).SetTarget(yard['b'] + new FixedVec3(place.X, 0, -place.Z));
        }
        // A list that grows allocates. At most 25 walkers times 800 ticks make 20,000 moves, well
        // below this capacity.
        yard.Legs.Moves.Capacity = 100_000;
        yard.Legs.Waypoints.Capacity = 1000;

        // The door passage spans z = 14 to 18, so a walker counts as through once it is past the
        // middle.
        Predicate<EntityHandle> isThrough = walker => yard.Position(walker).Z > 16;
        var (ticks, passed, warm) = (0, 0, 0L);
        for (; yard.Tick(); ticks++)
        {
            Assert.True(ticks < 800);
            if (passed == 0 && crowd.TrueForAll(isThrough))
                passed = ticks;
            // By now buffers should have their final size; from here to the end not one byte may
            // be allocated on this thread. The predicate is created before the loop for the same
            // reason.
            if (ticks == 120)
                warm = GC.GetAllocatedBytesForCurrentThread();
        }
        Assert.Equal(warm, GC.GetAllocatedBytesForCurrentThread());
        Assert.InRange(passed, 150, 330);
        // Exact equality: the crowd must flow round the hero without pushing him.
        Assert.Equal(yard['h'], yard.Position(hero));
    }
}
