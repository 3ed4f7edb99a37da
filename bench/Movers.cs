/*
 * Measures whole ticks of a crowd that walks, is pushed and bumps into things. Run repeats Walk
 * and hands it one array, in which each tick keeps its lowest time over the rounds. Walk builds
 * the room and the movers anew, steers and pushes them between ticks, and times frame.Tick alone.
 * All chance comes from one seeded Random, passed along in a fixed order, so a given tick means
 * the same work in each round.
 */
using System.Diagnostics;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>
/// Sixty walkers in a room of 32 × 32 units with twenty boulders, a third of them slowed and every sixth just pushed: the cost per
/// tick of planning their steps, querying physics and moving.
/// </summary>
public static class Movers
{
    private const int Count = 60, Boulders = 20, Ticks = 200, WarmUp = 20, Rounds = 40, Half = 16;

    public static void Run()
    {
        var best = new double[Ticks];
        Array.Fill(best, double.MaxValue);
        var garbage = 0L;
        // Only the last round's figure is kept; by then the earlier rounds have run the code and
        // filled static caches.
        for (var round = 0; round < Rounds; round++)
            garbage = Walk(best);
        // The first 20 ticks are left out here and in the mean, so 180 count.
        Console.WriteLine($"movers-worst-tick {best[WarmUp..].Max():0.0000} ms 0.1");
        Console.WriteLine($"movers-mean-tick {best[WarmUp..].Average():0.0000} ms 0.1");
        Console.WriteLine($"movers-garbage {garbage} bytes 0");
    }

    /// <summary>The same walk in every round; each tick keeps its best time, which filters out other load on the machine.</summary>
    private static long Walk(double[] best)
    {
        // The fixed seed makes the rounds comparable. One more or one fewer draw anywhere changes
        // all that follow.
        var random = new Random(5);
        using var frame = MakeRoom(random);
        var movers = new EntityHandle[Count];
        for (var i = 0; i < Count; i++)
            movers[i] = Enter(frame, i, random);
        var warm = 0L;
        for (var tick = 0; tick < Ticks; tick++)
        {
            // Allocations count from here on, including those of steering and pushing, not just
            // those of the tick.
            if (tick == WarmUp)
                warm = GC.GetAllocatedBytesForCurrentThread();
            // One mover turns per tick, so each gets a new heading every 60 ticks.
            frame.Get<MovingObject>(movers[tick % Count]).standardMovement.inputMovementVector = Direction(random);
            // Pushes come every eighth tick and reach ten movers: tick 8 starts at 2 and takes 2,
            // 8, 14 and so on up to 56.
            for (var i = tick % 6; i < Count && tick % 8 == 0; i += 6)
                frame.Get<PushableObject>(movers[i]).TryPush(frame, Direction(random).OnGround, 10, Fixed.Ratio(1, 4));
            var start = Stopwatch.GetTimestamp();
            frame.Tick(default);
            best[tick] = Math.Min(best[tick], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return GC.GetAllocatedBytesForCurrentThread() - warm;
    }

    private static Frame MakeRoom(Random random)
    {
        var map = new SimMap();
        // The box is centred at -1 with a half height of 1, so its top lies at 0, where the movers
        // stand.
        map.Colliders.Add(Piece("Ground", 0, 0, Half, Half, -1));
        foreach (var side in (int[])[-Half, Half])
        {
            map.Colliders.Add(Piece("Wall", side, 0, 1, Half, 1));
            map.Colliders.Add(Piece("Wall", 0, side, Half, 1, 1));
        }
        for (var i = 0; i < Boulders; i++)
            map.Colliders.Add(Piece("BlocksAll", random.Next(-12, 12), random.Next(-12, 12), 1, 1, 1));
        var assets = new AssetDatabase();
        assets.Add(map, "room");
        // The same two objects go to the query system, which stands ahead of physics, and into the
        // list again after it.
        var (movement, pushes) = (new MovementSystem(), new PushableObjectSystem());
        return Frame.Start(new Match
        {
            Config = new RuntimeConfig { Map = map.Id },
            Assets = assets,
            Systems = new SystemList(
                [new QueryInjectionSystem([movement, pushes]), new PhysicsSystem(), new AllModifiersSystem(), movement, pushes]),
        });
    }

    private static StaticCollider Piece(string layer, int x, int z, int halfWidth, int halfDepth, int y) =>
        new(SimShape.Box(new(halfWidth, 1, halfDepth)), new(x, y, z), GameLayers.Table.IndexOf(layer));

    private static EntityHandle Enter(Frame frame, int number, Random random)
    {
        // Movers start on a grid of ten by six, 2 units apart: number 37 stands at x 4, z 0.
        var mover = frame.Create();
        frame.Set(mover, new SimTransform { Position = new(number % 10 * 2 - 10, 0, number / 10 * 2 - 6), Rotation = FixedQuat.Identity });
        var layer = GameLayers.Table.IndexOf("NPC");
        frame.Set(mover, new SimCollider { Shape = SimShape.Cylinder(Fixed.Ratio(4, 10), 2), Layer = layer, Enabled = true });
        frame.Set(mover, new AllModifiersComponent());
        frame.Set(mover, new PushableObject { weight = 3 });
        frame.Set(mover, new MovingObject
        {
            standardMovement = new() { baseSpeed = 3, baseAcceleration = 10, inputMovementVector = Direction(random) },
            gravitionalMovement = new() { freeFallSpeed = 10 },
        });
        // The modifier component must be set before this, as the modifier is activated on it.
        if (number % 3 == 0)
            frame.Get<AllModifiersComponent>(mover).ActivateModifier(frame, ModifierType.IceSlow, 0, (ParameterType.SlowDown, 40));
        return mover;
    }

    private static FixedVec2 Direction(Random random) => FixedVec2.Up.Rotated(random.Next(6));
}
