/*
 * Checks both ways to ask physics: Line and Overlap answer at once, while FileLine and FileOverlap
 * return an index whose answer is read with Hits after the step. Each test builds its own Arena
 * and compares hits with handles or counts it expects. The order in a tick is Advance, file, Step,
 * then read, and the next Advance drops the filed answers.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>When physics queries are answered, and with which positions.</summary>
public class AskingTest
{
    private static readonly int Everything = -1;

    [Fact]
    public void Places_are_those_of_the_step_and_everything_else_is_as_of_now()
    {
        using var arena = new Arena();
        var hero = arena.Put(Arena.Body, FixedVec3.Zero, Arena.Hero);
        var beast = arena.Put(Arena.Body, FixedVec3.Zero, Arena.Beast);
        var asleep = arena.Put(Arena.Body, FixedVec3.Zero, Arena.Beast);
        arena.Collider(asleep).Enabled = false;

        Assert.Equal([hero, beast], Around(arena, FixedVec3.Zero));
        arena.Move(hero, new FixedVec3(5, 0, 0));
        Assert.Equal([beast], Around(arena, FixedVec3.Zero));

        arena.Tick();
        // Before the first step a move showed at once. Now places are those of the last step, so
        // the hero is still found at x 5 although he is back at the origin.
        arena.Move(hero, FixedVec3.Zero);
        Assert.Equal([beast], Around(arena, FixedVec3.Zero));
        Assert.Equal([hero], Around(arena, new FixedVec3(5, 0, 0)));

        // Layer, Enabled and existence are read live, without a step: the beast drops out of the
        // mask, the sleeper joins it, and destroying the sleeper removes it immediately.
        arena.Collider(beast).Layer = 0;
        arena.Collider(asleep).Enabled = true;
        Assert.Equal([asleep], Around(arena, FixedVec3.Zero, 1 << Arena.Beast));
        arena.Frame.Destroy(asleep);
        Assert.Equal([beast], Around(arena, FixedVec3.Zero));

        // The shift also brings in the hero's pending move, so he is found beside the beast at z
        // 50.
        arena.Frame.ShiftWorld(new FixedVec3(0, 0, 50));
        Assert.Equal([hero, beast], Around(arena, new FixedVec3(0, 0, 50)));
    }

    [Fact]
    public void The_nearest_comes_first_and_of_equals_the_one_in_front_of_the_list()
    {
        using var arena = new Arena(new StaticCollider(Arena.Body, new FixedVec3(0, 0, 3), Arena.Wall));
        var far = arena.Put(Arena.Body, new FixedVec3(0, 0, 6), Arena.Beast);
        var twin = arena.Put(Arena.Body, new FixedVec3(0, 0, 3), Arena.Beast);
        var line = (From: new FixedVec3(0, 1, 0), To: new FixedVec3(0, 1, 9));

        // Without FirstOnly, hits keep the order of the list, not of distance: far at z 6 precedes
        // twin at z 3, and the map comes last, with no entity.
        Assert.Equal([far, twin, EntityHandle.None], Entities(arena.Physics.Line(line.From, line.To, Everything)));
        // Twin and wall tie at the same place, and the entity wins because entities precede the
        // map.
        Assert.Equal([twin], Entities(arena.Physics.Line(line.From, line.To, Everything, QueryFlags.All | QueryFlags.FirstOnly)));
        Assert.Equal([far], Entities(arena.Physics.Line(line.To, line.From, Everything, QueryFlags.All | QueryFlags.FirstOnly)));
    }

    [Fact]
    public void A_query_that_comes_too_late_is_an_error_line_and_an_unknown_one_an_error()
    {
        using var arena = new Arena();
        using var log = new LogLines();
        // The callback runs while queries can still be filed. After the step, FileLine returns -1
        // and logs one error instead of throwing.
        arena.Tick(() => Assert.Equal(0, arena.Physics.FileLine(default, FixedVec3.Up, Everything)));
        Assert.Equal(-1, arena.Physics.FileLine(default, FixedVec3.Up, Everything));
        Assert.Single(log.Errors);
        Assert.Equal(0, arena.Physics.Hits(0).Count);
        Assert.Throws<ArgumentOutOfRangeException>(() => arena.Physics.Hits(1));
        Assert.Throws<ArgumentOutOfRangeException>(() => arena.Physics.Hits(-1));

        arena.Frame.Advance();
        Assert.Throws<ArgumentOutOfRangeException>(() => arena.Physics.Hits(0));
    }

    [Fact]
    public void A_busy_tick_leaves_no_garbage()
    {
        using var arena = new Arena(new StaticCollider(SimShape.Box(new FixedVec3(20, 1, 20)), new FixedVec3(0, -1, 0), Arena.Ground));
        for (var i = 0; i < 60; i++)
            arena.Put(Arena.Body, new FixedVec3(i % 8, 0, i / 8), 1 + i % 5, i % 3 == 0);
        // The first run lets buffers grow and code compile, so that only the second is measured.
        Busy();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Busy();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Busy()
        {
            for (var tick = 0; tick < 10; tick++)
            {
                arena.Frame.Advance();
                for (var i = 0; i < 100; i++)
                {
                    arena.Physics.FileOverlap(SimShape.Sphere(2), new FixedVec3(i % 8, 1, 3),
                        FixedQuat.Identity, Everything, QueryFlags.All | QueryFlags.Details);
                    arena.Physics.FileLine(new FixedVec3(i % 8, 1, 0), new FixedVec3(1, 1, 9), Everything);
                }
                arena.Physics.Step();
                var swept = arena.Physics.Sweep(Fixed.Half, new FixedVec3(0, 1, 0), new FixedVec3(8, 0, 8), Everything);
                foreach (ref readonly var hit in swept)
                    Assert.True(hit.Share <= 1);
            }
        }
    }

    private static EntityHandle[] Around(Arena arena, FixedVec3 place, int mask = -1) =>
        Entities(arena.Physics.Overlap(SimShape.Sphere(1), place, FixedQuat.Identity, mask));

    private static EntityHandle[] Entities(PhysicsHitCollection hits) => [.. hits.AsSpan().ToArray().Select(hit => hit.Entity)];
}
