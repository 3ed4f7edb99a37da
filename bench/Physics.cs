/*
 * Times the physics step twice on one frame: first without queries, for colliders and contacts
 * alone, then with all of them, so the difference is the cost of the queries. MakeFight lays out
 * the map and the bodies, and Run draws the places and directions of the queries once. Step then
 * moves the frame on, files the queries and lets physics work through them. The seeded Random
 * makes the scene the same in each run.
 */
using Cairnfall.Engine;

namespace Cairnfall.Bench;

/// <summary>
/// The physics step of a busy fight: 110 overlaps, 65 short sweeps and 100 lines among 200 colliders,
/// in a window of four modules with 500 pieces of map, while 150 enemies are parked far away.
/// </summary>
public static class Physics
{
    private const int Overlaps = 110, Sweeps = 65, Lines = 100;
    private const int Bodies = 200, Parked = 150, Modules = 4, PiecesOfModule = 125;

    private const QueryFlags First = QueryFlags.All | QueryFlags.FirstOnly, Detailed = QueryFlags.All | QueryFlags.Details;

    private static readonly PhysicsLayers Layers = new PhysicsLayers("Hero", "NPC", "Gate", "Ground", "Wall").Meets("Gate", "Hero", "NPC");

    public static void Run()
    {
        var random = new Random(7);
        using var frame = MakeFight(random);
        // Drawn ahead into an array, so that the timing holds no random numbers and each turn asks
        // the same.
        var asked = Enumerable.Range(0, Overlaps + Sweeps + Lines).Select(_ => (Place(random), Direction(random))).ToArray();
        Measure.Time("physics-colliders-and-contacts", 20, 0.02, () => Step(frame, []));
        Measure.Time("physics-step", 20, 0.1, () => Step(frame, asked));
    }

    private static void Step(Frame frame, (FixedVec3 Place, FixedVec3 Direction)[] asked)
    {
        frame.Advance();
        for (var i = 0; i < asked.Length; i++)
        {
            var (place, direction) = asked[i];
            // The index picks the kind: 0 to 109 are overlaps, 110 to 174 sweeps, 175 to 274
            // lines. Overlap 5 has a radius of 3.
            if (i < Overlaps)
                frame.Physics.FileOverlap(SimShape.Sphere(1 + i % 3), place, FixedQuat.Identity, -1,
                    i % 2 == 0 ? Detailed : QueryFlags.All);
            else if (i < Overlaps + Sweeps)
                frame.Physics.FileSweep(Fixed.Ratio(1, 10), place, -FixedVec3.Up, -1, First);
            else
                frame.Physics.FileLine(place, place + direction * 8, -1, i % 2 == 0 ? First : QueryFlags.All);
        }
        frame.Physics.Step();
    }

    private static Frame MakeFight(Random random)
    {
        var map = new SimMap();
        for (var piece = 0; piece < Modules * PiecesOfModule; piece++)
        {
            // Whole-number division spreads the pieces along z: piece 130 lies at 58. Pieces 0,
            // 125, 250 and 375 are the ground, at 0, 56, 112 and 168, so their boxes join without
            // a gap.
            var z = piece * 56 / PiecesOfModule;
            map.Colliders.Add(piece % PiecesOfModule == 0
                ? new StaticCollider(SimShape.Box(new FixedVec3(18, 1, 28)), new FixedVec3(0, -1, z + 28), Layers.IndexOf("Ground"))
                : new StaticCollider(SimShape.Box(new FixedVec3(random.Next(1, 4), 2, 1)),
                    new FixedVec3(random.Next(-18, 18), 2, z), Layers.IndexOf("Wall")));
        }
        var assets = new AssetDatabase();
        assets.Add(map, "map");
        var frame = Frame.Start(
            new Match { Config = new Config { Map = map.Id }, Assets = assets, Systems = new SystemList([]), Layers = Layers });
        for (var i = 0; i < Bodies + Parked; i++)
        {
            // The gate test comes first, so body 0 is a gate and only 1 to 3 are heroes.
            var isGate = i % 10 == 0;
            // Parked bodies keep their components but have the collider disabled, and they draw
            // nothing from random.
            var isParked = i >= Bodies;
            var entity = frame.Create();
            frame.Set(entity, new SimTransform
                { Position = isParked ? new FixedVec3(10000, 0, 10000) : Place(random) with { Y = 0 }, Rotation = FixedQuat.Identity });
            frame.Set(entity, new SimCollider
            {
                Shape = SimShape.Cylinder(Fixed.Half, 2),
                Layer = Layers.IndexOf(isGate ? "Gate" : i < 4 ? "Hero" : "NPC"),
                Enabled = !isParked,
                IsTrigger = isGate,
            });
        }
        return frame;
    }

    /// <summary>Half of everything happens in the room of the fight.</summary>
    private static FixedVec3 Place(Random random) =>
        new(Hundredths(random, -1600, 1600), Fixed.Ratio(3, 4),
            random.Next(2) == 0 ? Hundredths(random, 6000, 9000) : Hundredths(random, 0, 22400));

    /// <summary>
    /// Flat and of length 1, so the lines in Step are 8 units long.
    /// </summary>
    private static FixedVec3 Direction(Random random) =>
        new FixedVec3(Hundredths(random, -100, 100), 0, Hundredths(random, -100, 100)).Normalized;

    /// <summary>
    /// The upper bound is left out: 1600 gives 15.99 at most.
    /// </summary>
    private static Fixed Hundredths(Random random, int from, int to) => Fixed.Ratio(random.Next(from, to), 100);

    private sealed class Config : MatchConfig
    {
        public override void Serialize(SimBitStream stream) { }
    }
}
