/*
 * Times navigation alone, on a mesh of two equal modules laid end to end. Build reads the picture,
 * times the building of one module and returns the mesh of both. Run then repeats Walk on that
 * mesh, with a new frame each round and one array that keeps the lowest time of each tick. Within
 * Walk, the navigation system looks for paths and steers, while Legs turns its move signals into
 * new positions.
 */
using System.Diagnostics;
using Cairnfall.Engine;

namespace Cairnfall.Bench;

/// <summary>The navigation step of a busy fight: 25 enemies in two modules, 10 of which search a path to the other every tick.</summary>
public static class Paths
{
    private const int Walkers = 25, Searches = 10;
    private const int Rounds = 60, Ticks = 150;

    /// <summary>
    /// 22 rows of 16 signs, in which a dot is free and any other sign is solid. Walk relies on the
    /// depth: 22 rows span 44 units, so the second module starts at z 44.
    /// </summary>
    private const string Module = """
        #######..#######
        #######..#######
        ####........####
        ##............##
        ##....o..o....##
        ##............##
        ##....o..o....##
        ##............##
        ####........####
        #######..#######
        ####........####
        ##............##
        ##............##
        ##~~.~~~~~~.~~##
        ##~~.~~~~~~.~~##
        ##............##
        ##............##
        ##............##
        ##..o......o..##
        ####........####
        #######..#######
        #######..#######
        """;

    public static void Run()
    {
        var mesh = Build(out var buildTime);
        var best = new double[Ticks];
        Array.Fill(best, double.MaxValue);
        var garbage = 0L;
        // Only the garbage of the last round is kept, when the code has long been warm.
        for (var round = 0; round < Rounds; round++)
            garbage = Walk(mesh, best);
        Console.WriteLine($"paths-worst-tick {best.Max():0.0000} ms 0.1");
        Console.WriteLine($"paths-mean-tick {best.Average():0.0000} ms 0.1");
        Console.WriteLine($"paths-garbage {garbage} bytes 0");
        Console.WriteLine($"paths-build-module {buildTime:0.00} ms 1");
    }

    /// <summary>The same walk in every round; each tick keeps its best time, which filters out other load on the machine.</summary>
    private static long Walk(SimNavMesh mesh, double[] best)
    {
        var assets = new AssetDatabase();
        var map = new SimMap { NavMesh = mesh };
        assets.Add(map, "map");
        var navigation = new NavigationSystem();
        // Legs is in the list to receive the move signals; without it the walkers would stay where
        // they are.
        using var frame = Frame.Start(new Match
        {
            Config = new Config { Map = map.Id }, Assets = assets, Systems = new SystemList([navigation, new Legs()]),
        });
        var walkers = new EntityHandle[Walkers];
        for (var i = 0; i < Walkers; i++)
        {
            walkers[i] = frame.Create();
            // Even walkers start in the first module, odd ones 44 units on in the second: walker 7
            // stands at x 0, z 53.
            frame.Set(walkers[i], new SimTransform { Position = new FixedVec3(i % 5 * 2 - 4, 0, 8 + i / 5 + (i % 2 * 44)) });
            frame.Set(walkers[i], new SimCollider { Shape = SimShape.Cylinder(Fixed.Ratio(4, 10), 2), Layer = 1, Enabled = true });
            frame.Set(walkers[i], new NavAvoidanceAgent { Layer = 1, Mask = 2 });
            frame.Set(walkers[i], new NavPathfinder());
        }
        var warm = 0L;
        for (var tick = 0; tick < Ticks; tick++)
        {
            // Allocations count only in the second half, once buffers have had time to grow; the
            // times cover all ticks.
            if (tick == Ticks / 2)
                warm = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < Searches; i++)
            {
                // The searches go round in turn: tick 0 takes walkers 0 to 9, tick 2 takes 20 to
                // 24 and 0 to 4. After five ticks each has searched twice.
                var walker = (tick * Searches + i) % Walkers;
                // 68 and 24 are the same spot in either module, so each walker heads for the one
                // it did not start in.
                frame.Get<NavPathfinder>(walkers[walker]).SetTarget(new FixedVec3(walker % 7 - 3, 0, walker % 2 == 0 ? 68 : 24));
            }
            var start = Stopwatch.GetTimestamp();
            // Called directly instead of through frame.Tick, so that nothing but navigation and
            // its signals is timed.
            navigation.Update(frame);
            best[tick] = Math.Min(best[tick], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return GC.GetAllocatedBytesForCurrentThread() - warm;
    }

    private static SimNavMesh Build(out double milliseconds)
    {
        var one = Read(Module);
        milliseconds = double.MaxValue;
        // The lowest of 300 builds counts; their meshes are dropped.
        for (var i = 0; i < 300; i++)
        {
            var start = Stopwatch.GetTimestamp();
            NavMeshBuilder.Build(one, 16, new FixedVec3(-16, 0, 0));
            milliseconds = Math.Min(milliseconds, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return NavMeshBuilder.Build([.. one, .. one], 16, new FixedVec3(-16, 0, 0));
    }

    /// <summary>
    /// The rows are reversed, so the bottom line of the picture has the lowest z. Lines must end in
    /// a bare line feed, as a carriage return would become one more solid cell.
    /// </summary>
    private static NavCell[] Read(string picture) =>
        [.. picture.Split('\n').Reverse().SelectMany(row => row).Select(sign => sign == '.' ? NavCell.Free : NavCell.Solid)];

    /// <summary>Walks 3 units a second.</summary>
    private sealed class Legs : SignalOnlySystem, INavigationMove
    {
        public void OnAgentMove(Frame frame, EntityHandle entity, FixedVec2 direction) =>
            frame.Get<SimTransform>(entity).Position += (direction * 3 * frame.DeltaTime).OnGround;
    }

    private sealed class Config : MatchConfig
    {
        public override void Serialize(SimBitStream stream) { }
    }
}
