using System.Diagnostics;
using Cairnfall.Engine;

namespace Cairnfall.Bench;

/// The physics step of a busy fight: 110 overlaps, 65 short sweeps, 100 lines, 200 colliders in a window of four modules.
public static class Physics
{
    private static readonly int Overlaps = int.Parse(Environment.GetEnvironmentVariable("O")??"110"), Sweeps = int.Parse(Environment.GetEnvironmentVariable("S")??"65"), Lines = int.Parse(Environment.GetEnvironmentVariable("L")??"100");
 private const int  Bodies = 200, Modules = 4, BoxesInModule = 125;
    private const int Rounds = 3000, TicksInRound = 20;

    private static readonly Random Random = new(7);

    public static void Run()
    {
        using var frame = MakeFight();
        var questions = Enumerable.Range(0, Overlaps + Sweeps + Lines).Select(_ => (At: Somewhere(), Aim: Direction())).ToArray();
        var best = double.MaxValue;
        var garbage = 0L;
        var hits = 0;
        for (var round = 0; round < Rounds; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            for (var tick = 0; tick < TicksInRound; tick++)
                hits = Step(frame, questions);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / TicksInRound);
            garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Console.WriteLine($"physics-step {best:0.0000} ms 0.1");
        Console.WriteLine($"physics-hits {hits} hits -");
        Console.WriteLine($"physics-garbage {garbage} bytes 0");
    }

    private static int Step(Frame frame, (FixedVec3 At, FixedVec3 Aim)[] questions)
    {
        frame.Advance();
        for (var i = 0; i < questions.Length; i++)
        {
            var (at, aim) = questions[i];
            if (i < Overlaps)
                frame.Physics.FileOverlap(SimShape.Sphere(2), at, FixedQuat.Identity, -1, i % 3 == 0 ? QueryFlags.All | QueryFlags.Details : QueryFlags.All);
            else if (i < Overlaps + Sweeps)
                frame.Physics.FileSweep(Fixed.Ratio(1, 10), at, new FixedVec3(0, -1, 0), -1, QueryFlags.All | QueryFlags.FirstOnly);
            else
                frame.Physics.FileLine(at, at + aim * 8, -1, i % 2 == 0 ? QueryFlags.All : QueryFlags.All | QueryFlags.FirstOnly);
        }
        frame.Physics.Step();
        var hits = 0;
        for (var i = 0; i < questions.Length; i++)
            hits += frame.Physics.Hits(i).Count;
        return hits;
    }

    private static Frame MakeFight()
    {
        var assets = new AssetDatabase();
        var map = new SimMap();
        for (var module = 0; module < Modules; module++)
        {
            map.Colliders.Add(new StaticCollider(SimShape.Box(new FixedVec3(18, 1, 28)), new FixedVec3(0, -1, module * 56 + 28), 4));
            for (var i = 1; i < BoxesInModule; i++)
                map.Colliders.Add(new StaticCollider(
                    SimShape.Box(new FixedVec3(Random.Next(1, 4), 2, 1)), new FixedVec3(Random.Next(-18, 18), 2, module * 56 + i * 56 / BoxesInModule), 5));
        }
        assets.Add(map, "map");
        var frame = Frame.Start(new Match
        {
            Config = new Config { Map = map.Id }, Assets = assets, Systems = new SystemList([]),
            Layers = new PhysicsLayers("Hero", "NPC", "Trap", "Ground", "Wall").Meets("Trap", "Hero").Meets("NPC", "Hero"),
        });
        for (var i = 0; i < Bodies; i++)
        {
            var entity = frame.Create();
            frame.Set(entity, new SimTransform { Position = Somewhere() with { Y = 0 }, Rotation = FixedQuat.Identity });
            frame.Set(entity, new SimCollider
            {
                Shape = SimShape.Cylinder(Fixed.Half, Fixed.Ratio(18, 10)), Layer = i < 3 ? 1 : i % 3 == 0 ? 3 : 2, Enabled = true, IsTrigger = i >= 3 && i % 3 == 0,
            });
        }
        return frame;
    }

    /// Half of everything happens in the room of the fight.
    private static FixedVec3 Somewhere() =>
        new(Fixed.Ratio(Random.Next(-1600, 1600), 100), Fixed.Ratio(3, 4), Random.Next(2) == 0 ? Fixed.Ratio(Random.Next(6000, 9000), 100) : Fixed.Ratio(Random.Next(0, 22400), 100));

    private static FixedVec3 Direction() => new FixedVec3(Random.Next(-100, 100), 0, Random.Next(-100, 100)).Normalized;

    private sealed class Config : MatchConfig
    {
        public override void Serialize(SimBitStream stream) { }
    }
}
