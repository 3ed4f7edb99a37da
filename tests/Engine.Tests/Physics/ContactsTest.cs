/*
 * Checks what physics reports about contacts: Enter, Stay and Exit for a trigger, Bump for solids
 * that begin to touch. Each test puts entities into an Arena, changes them, ticks, and reads
 * arena.Witness.Reports, which holds the reports of the latest tick only. A contact names the
 * entity that is told, the other one, and the other's layer. The seeded test at the end keeps its
 * own set of open pairs and holds it against the reports and against AllPairs, a plain check of
 * all entities by distance.
 */
namespace Cairnfall.Engine.Tests;

public class ContactsTest
{
    /// <summary>
    /// Extents are half sizes, so the doorway is 4 wide, 4 high and 1 deep, from z -0.5 to 0.5.
    /// </summary>
    private static readonly SimShape Doorway = SimShape.Box(new FixedVec3(2, 2, Fixed.Half));

    [Fact]
    public void A_gate_tells_who_comes_stays_and_goes()
    {
        using var arena = new Arena();
        var hero = arena.Put(Arena.Body, new FixedVec3(0, 0, -2), Arena.Hero);
        var gate = arena.Put(Doorway, FixedVec3.Zero, Arena.Gate, isTrigger: true);
        // A second gate in the same place has contacts of its own, and the filter on the first
        // gate's contact below leaves them out.
        arena.Put(Doorway, FixedVec3.Zero, Arena.Gate, isTrigger: true);
        var told = new List<string>();
        for (var step = -3; step <= 3; step++)
        {
            // The hero goes from z -1.5 to 1.5 in halves. At step -2 he is at z -1, exactly half a
            // unit from the gate's face, which is not yet a contact. Step -1 brings him to the
            // face and enters; step 2, at z 1, has the first distance again and exits.
            arena.Move(hero, new FixedVec3(0, 0, Fixed.Half * step));
            arena.Tick();
            told.AddRange(arena.Witness.Reports.Where(report => report.Contact == new Contact(gate, hero, Arena.Hero))
                .Select(report => $"{step} {report.Report}"));
        }
        Assert.Equal(["-1 Enter", "0 Stay", "1 Stay", "2 Exit"], told);
    }

    [Fact]
    public void Solids_bump_once_and_both_sides_are_told()
    {
        using var arena = new Arena();
        var crate = arena.Put(Arena.Body, FixedVec3.Zero, Arena.Crate);
        var beast = arena.Put(Arena.Body, FixedVec3.Zero, Arena.Beast);
        arena.Put(Arena.Body, FixedVec3.Zero, Arena.Hero);

        arena.Tick();
        // The hero overlaps both but appears in no report, so his layer does not meet theirs. The
        // list is exact, which also pins its order: the crate was put first and is told first.
        Assert.Equal([(Report.Bump, new Contact(crate, beast, Arena.Beast)), (Report.Bump, new Contact(beast, crate, Arena.Crate))],
            arena.Witness.Reports);
        // They still overlap, but a bump is told only when the touch begins.
        arena.Tick();
        Assert.Empty(arena.Witness.Reports);
    }

    [Fact]
    public void The_map_is_entered_once_for_each_layer()
    {
        using var arena = new Arena(
            new StaticCollider(SimShape.Box(new FixedVec3(9, 1, 9)), new FixedVec3(0, -1, 0), Arena.Ground),
            new StaticCollider(SimShape.Box(new FixedVec3(1, 2, 1)), new FixedVec3(1, 2, 0), Arena.Wall),
            new StaticCollider(SimShape.Box(new FixedVec3(1, 2, 1)), new FixedVec3(3, 2, 0), Arena.Wall));
        var spark = arena.Put(SimShape.Sphere(Fixed.Half), new FixedVec3(-2, 0, 0), Arena.Gate, isTrigger: true);
        var told = new List<string>();
        // The walls span x 0 to 2 and 2 to 4, and the spark at height 1 stays above the ground.
        // Going from one wall to the next tells nothing new, because contact with the map is kept
        // by layer, not by collider. Leaving at x 6 is silent too, yet coming back to 3 enters
        // again.
        foreach (var x in (int[])[-2, 0, 1, 2, 3, 6, 3])
        {
            arena.Move(spark, new FixedVec3(x, 1, 0));
            arena.Tick();
            told.AddRange(arena.Witness.Reports.Select(report =>
                $"{x} {report.Report} {Arena.Layers.NameOf(report.Contact.Layer)} {report.Contact.IsStatic}"));
        }
        Assert.Equal(["0 Enter Wall True", "3 Enter Wall True"], told);
    }

    /// <summary>
    /// What the second tick reports after each change. If either side was destroyed there is no
    /// Exit, so listeners must not count on one. A layer change that the gate still notices keeps
    /// the contact going as a Stay.
    /// </summary>
    public static TheoryData<string, Report[]> Ends => new()
    {
        { "nothing", [Report.Stay] },
        { "moves away", [Report.Exit] },
        { "is switched off", [Report.Exit] },
        { "goes to another layer that gates notice", [Report.Stay] },
        { "goes to a layer that gates ignore", [Report.Exit] },
        { "loses its collider", [Report.Exit] },
        { "is destroyed", [] },
        { "gate is locked", [Report.Exit] },
        { "gate is destroyed", [] },
        { "slot has a new tenant", [Report.Enter] },
    };

    [Theory, MemberData(nameof(Ends))]
    public void A_contact_ends_when_something_ends_it(string what, Report[] reports)
    {
        using var arena = new Arena();
        var gate = arena.Put(Doorway, FixedVec3.Zero, Arena.Gate, isTrigger: true);
        var hero = arena.Put(Arena.Body, FixedVec3.Zero, Arena.Hero);
        arena.Tick();
        switch (what)
        {
            case "moves away": arena.Move(hero, new FixedVec3(10000, 0, 0)); break;
            case "is switched off": arena.Collider(hero).Enabled = false; break;
            case "goes to another layer that gates notice": arena.Collider(hero).Layer = Arena.Beast; break;
            case "goes to a layer that gates ignore": arena.Collider(hero).Layer = 0; break;
            case "loses its collider": arena.Frame.Remove<SimCollider>(hero); break;
            case "is destroyed" or "slot has a new tenant": arena.Frame.Destroy(hero); break;
            case "gate is locked": (arena.Collider(gate).IsTrigger, arena.Collider(gate).Layer) = (false, Arena.Wall); break;
            case "gate is destroyed": arena.Frame.Destroy(gate); break;
        }
        // The newcomer takes the freed index under a new handle. It must be told as an Enter; a
        // Stay would mean that contacts were matched by index alone.
        arena.Tick(() =>
        {
            if (what == "slot has a new tenant")
                Assert.Equal(hero.Index, arena.Put(Arena.Body, FixedVec3.Zero, Arena.Hero).Index);
        });
        Assert.Equal(reports, arena.Witness.Reports.Select(report => report.Report));
    }

    [Fact]
    public void Whoever_hears_of_a_contact_may_end_others_and_ask_physics()
    {
        using var arena = new Arena();
        arena.Put(Doorway, FixedVec3.Zero, Arena.Gate, isTrigger: true);
        var first = arena.Put(Arena.Body, FixedVec3.Zero, Arena.Hero);
        var second = arena.Put(Arena.Body, FixedVec3.Zero, Arena.Hero);
        var third = arena.Put(Arena.Body, FixedVec3.Zero, Arena.Hero);
        // Hits throws for -1, so the test also fails if the callback never runs.
        var filed = -1;
        arena.Witness.Interferes = (_, _) =>
        {
            // Destroying the second hero drops his report, which was still to come. Moving the
            // third does not, and the query filed here still finds him at the origin: both go by
            // the places of the step.
            arena.Frame.Destroy(second);
            arena.Move(third, new FixedVec3(10000, 0, 0));
            filed = arena.Physics.FileOverlap(Arena.Body, FixedVec3.Zero, FixedQuat.Identity, 1 << Arena.Hero);
        };
        arena.Tick();
        Assert.Equal([first, third], arena.Witness.Reports.Select(report => report.Contact.Other));
        Assert.Equal([first, third], arena.Physics.Hits(filed).AsSpan().ToArray().Select(hit => hit.Entity));
    }

    /// <summary>
    /// Layers, triggers, Enabled and positions change at random, and every enter must get its exit. A tick that is rolled back and
    /// replayed reports the same.
    /// </summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Enters_and_exits_balance(int seed)
    {
        using var arena = new Arena();
        using var before = new Frame(arena.Frame.Match);
        var random = new Random(seed);
        var inside = new HashSet<(EntityHandle, EntityHandle)>();
        var alive = new List<EntityHandle>();
        for (var tick = 0; tick < 400; tick++)
        {
            for (var i = 0; i < 5; i++)
                Change(arena, random, alive);
            // Destroyed entities get no Exit, so their pairs must leave the set by hand.
            inside.RemoveWhere(pair => !arena.Frame.Exists(pair.Item1) || !arena.Frame.Exists(pair.Item2));
            // The same tick runs twice from the same state. The copy must bring back the memory of
            // open contacts too, or the replay would tell Stay where the first run told Enter. The
            // first reports are copied to a list because the next tick replaces them.
            before.CopyFrom(arena.Frame);
            arena.Tick();
            var (first, hash) = (arena.Witness.Reports.ToList(), arena.Frame.Hash());
            arena.Frame.CopyFrom(before);
            arena.Tick();
            Assert.Equal(first, arena.Witness.Reports);
            Assert.Equal(hash, arena.Frame.Hash());

            var reports = arena.Witness.Reports.Where(report => report.Report != Report.Bump).ToList();
            Assert.Equal(reports.OrderBy(report => report.Contact.Entity.Index).ThenBy(report => report.Contact.Other.Index), reports);
            foreach (var (report, contact) in reports)
            {
                // Add fails on a second Enter and Remove on an Exit without an Enter, so each
                // report is checked against the set as it is applied.
                var pair = (contact.Entity, contact.Other);
                Assert.True(report switch
                    { Report.Enter => inside.Add(pair), Report.Exit => inside.Remove(pair), _ => inside.Contains(pair) });
            }
            Assert.Equal(AllPairs(arena, alive), inside);
        }
    }

    /// <summary>
    /// The expected open pairs: an enabled trigger with an enabled solid whose layer it meets. All
    /// entities share one Body and stand at height 0, so a distance below 1 is enough to tell that
    /// they touch; exactly 1 does not count.
    /// </summary>
    private static HashSet<(EntityHandle, EntityHandle)> AllPairs(Arena arena, List<EntityHandle> alive) =>
        [.. from gate in alive
            where arena.Collider(gate) is { IsTrigger: var isTrigger, Enabled: var isOn } && isTrigger && isOn
            from other in alive
            let collider = arena.Collider(other)
            where !collider.IsTrigger && collider.Enabled && (Arena.Layers.Meeting(arena.Collider(gate).Layer) >> collider.Layer & 1) != 0
                && FixedVec3.Distance(arena.Frame.Get<SimTransform>(gate).Position, arena.Frame.Get<SimTransform>(other).Position) < 1
            select (gate, other)];

    private static void Change(Arena arena, Random random, List<EntityHandle> alive)
    {
        var place = new FixedVec3(Fixed.Ratio(random.Next(0, 300), 100), 0, Fixed.Ratio(random.Next(0, 300), 100));
        // The first 20 calls, four ticks' worth, only add. Later, a destroyed entity is replaced
        // by the next call, so the crowd stays at 19 or 20.
        if (alive.Count < 20)
        {
            alive.Add(arena.Put(Arena.Body, place, random.Next(5), random.Next(2) == 0));
            return;
        }
        var entity = alive[random.Next(alive.Count)];
        switch (random.Next(5))
        {
            case 0: arena.Collider(entity).Layer = random.Next(5); break;
            case 1: arena.Collider(entity).IsTrigger = random.Next(2) == 0; break;
            case 2: arena.Collider(entity).Enabled = random.Next(3) > 0; break;
            case 3: arena.Move(entity, place); break;
            default:
                arena.Frame.Destroy(entity);
                // The list may hold only living entities, since their colliders are read here and
                // in AllPairs.
                alive.Remove(entity);
                break;
        }
    }
}
