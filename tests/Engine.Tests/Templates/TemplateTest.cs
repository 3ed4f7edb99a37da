/*
 * Checks how templates become entities, both when they are read from a TOML table and when they
 * are built in code from prototypes. A test that makes entities starts a frame through Camp.Start,
 * creates in it and reads the components back; plan, friends and wages are held by the frame, so
 * they go through Resolve first. Faults surface at two stages. Those in BrokenTables are already
 * found when the folder is loaded, so that test needs no frame, while those in Misfits are only
 * logged during creation and the entity still appears.
 */
namespace Cairnfall.Engine.Tests;

public class TemplateTest
{
    /// <summary>
    /// Entities are written as numbers counted from 1 within the batch that is created together, so
    /// boss = 1 and with = 1 mean the cook itself when it is made alone. The empty [Tired] table
    /// has no values but still adds its component. The doubled entry in friends and the short
    /// fingers list are deliberate inputs for the checks below.
    /// </summary>
    private const string CookFile = """
        type = "EntityTemplate"

        [SimTransform]
        Position = [1, 0, 2]

        [SimCollider]
        Shape = { cylinder = [0.45, 1.8], offset = [0, 0.1, 0] }
        IsTrigger = true

        [Tired]

        [Cook]
        name = "Ann"
        age = 40
        hungry = true
        speed = 1.5
        table = [0, 1, 0.5]
        bed = [3, 0, 3]
        reach = { sphere = 2 }
        related = "cook"
        course = "Dessert"
        boss = 1
        pockets = [{ hours = 1 }]
        fingers = [5, 5]
        shelf = "top"
        plan = [{ hours = 8, with = 1 }, { hours = 4 }]
        friends = [1, 1]
        wages = { Main = 12.5, Dessert = 9 }

        [Cook.shift]
        hours = 8
        with = 1
        """;

    /// <summary>
    /// Collects signals in the order in which they arrive, so one list comparison checks both that
    /// they came and their sequence.
    /// </summary>
    private sealed class Guests : SignalOnlySystem, IComponentAdded<SimCollider>, IComponentAdded<Cook>, ITemplateMaterialized
    {
        public List<string> Seen { get; } = [];

        public void OnAdded(Frame frame, EntityHandle entity, ref SimCollider component) => Seen.Add("collider");
        /// <summary>
        /// Writing down the name, not a fixed word, proves that the fields are already filled when
        /// the signal is raised.
        /// </summary>
        public void OnAdded(Frame frame, EntityHandle entity, ref Cook cook) => Seen.Add($"{cook.name}");
        public void OnTemplateMaterialized(Frame frame, EntityHandle entity, AssetId template) => Seen.Add($"{template}");
    }

    [Fact]
    public void A_template_fills_every_kind_of_field()
    {
        using var folder = new ContentFolder().Add("cook.toml", CookFile);
        var guests = new Guests();
        using var frame = Camp.Start(folder.Load(), guests);
        using var log = new LogLines();

        var entity = frame.Create(AssetId.Of("cook"));

        ref var cook = ref frame.Get<Cook>(entity);
        // The components' signals come first, in the order of their tables, and the one for the
        // finished template comes last.
        Assert.Equal(["collider", "Ann", "cook"], guests.Seen);
        Assert.True(frame.Has<Tired>(entity));
        Assert.Equal((40, true, Fixed.Ratio(3, 2)), (cook.age, (bool)cook.hungry, cook.speed));
        Assert.Equal(new FixedVec3(3, 0, 3), cook.bed.target);
        Assert.Equal((ShapeKind.Sphere, (Fixed)2), (cook.reach.Kind, cook.reach.Radius));
        Assert.Equal((AssetId.Of("cook"), Course.Dessert, 2), (cook.related, cook.course, cook.shelf));
        // The 1 is resolved at the top level and inside the nested shift alike, and both give the
        // new entity's own handle.
        Assert.Equal((entity, entity), (cook.boss, cook.shift.with));
        // One pocket is given: its missing with becomes None, and the next pocket keeps zero
        // hours.
        Assert.Equal((1, EntityHandle.None, (Fixed)0), ((int)cook.pockets[0].hours, cook.pockets[0].with, cook.pockets[1].hours));
        // Two values for four places leave the rest at zero. From TOML this logs nothing, as the
        // end of the test shows, whereas a prototype with three values is reported in Misfits.
        Assert.Equal((5, 5, 0), (cook.fingers[0], cook.fingers[1], cook.fingers[3]));
        // The TOML gives only a Position, so the rotation has to come out as the identity and not
        // as all zeros.
        Assert.Equal(FixedQuat.Identity.W, frame.Get<SimTransform>(entity).Rotation.W);

        var plan = frame.Resolve(cook.plan);
        Assert.Equal((2, 8, entity, 4), (plan.Count, (int)plan[0].hours, plan[0].with, (int)plan[1].hours));
        var friends = frame.Resolve(cook.friends);
        // [1, 1] names the same entity twice, and the set keeps it once.
        Assert.Equal((1, true), (friends.Count, friends.Contains(entity)));
        Assert.True(frame.Resolve(cook.wages).TryGet(Course.Main, out var wage));
        Assert.Equal(Fixed.Ratio(25, 2), wage);
        // The three are plan, friends and wages; pockets and fingers are read without Resolve and
        // do not count.
        Assert.Equal(3, frame.HeapUse.Collections);
        Assert.Empty(log.All);
    }

    [Fact]
    public void Entities_that_are_made_together_know_each_other_before_they_have_components()
    {
        using var frame = Camp.Start();
        // boss = 2 points forward, to an entity that comes later in the batch. That only works if
        // all handles are handed out before the first component is filled.
        var cook = new EntityTemplate(new Tired_Prototype(), new Cook_Prototype { age = 40, boss = 2 });
        // With derives a second template: its Cook replaces the first one's, SimTransform is added
        // and Tired is carried over. The template it starts from stays as it was, which is why
        // made[0] has no SimTransform below.
        var young = cook.With(new Cook_Prototype { age = 16, boss = 1, shift = { with = 2 } }, new SimTransform_Prototype());
        using var log = new LogLines();

        var made = frame.CreateAll([cook, young]);

        Assert.Equal((40, made[1]), (frame.Get<Cook>(made[0]).age, frame.Get<Cook>(made[0]).boss));
        Assert.Equal((16, made[0], made[1]),
            (frame.Get<Cook>(made[1]).age, frame.Get<Cook>(made[1]).boss, frame.Get<Cook>(made[1]).shift.with));
        Assert.True(frame.Has<Tired>(made[1]));
        Assert.Equal((false, true), (frame.Has<SimTransform>(made[0]), frame.Has<SimTransform>(made[1])));
        // Neither prototype gives a plan, friends or wages, so nothing may be taken from the
        // frame's heap.
        Assert.Equal(0, frame.HeapUse.Collections);
        Assert.Empty(log.All);
    }

    /// <summary>
    /// Pairs a prototype with the end of the one line it must log. In the last row the name of 38
    /// characters is cut after 30.
    /// </summary>
    public static TheoryData<Cook_Prototype, string> Misfits => new()
    {
        { new() { boss = 2 }, "there is no entity 2 in its batch of 0" },
        { new() { wages = [new(Course.Main, 5), new(Course.Main, 6)] }, "Main is given twice; the first entry counts" },
        { new() { fingers = [1, 2, 3] }, "3 values for 4 places" },
        { new() { fingers = [1, 2, 3, 4, 5] }, "5 values for 4 places" },
        { new() { name = "The one who never burned a single stew" },
            "\"The one who never burned a single stew\" is too long and becomes \"The one who never burned a sin\"" },
    };

    [Theory, MemberData(nameof(Misfits))]
    public void What_does_not_fit_is_reported_and_the_entity_is_made_all_the_same(Cook_Prototype cook, string report)
    {
        using var frame = Camp.Start();
        using var log = new LogLines();

        var entity = frame.Create(new EntityTemplate(cook, new Tired_Prototype()));

        // Single demands exactly one line, and EndsWith leaves open what the log puts in front of
        // the report.
        Assert.EndsWith(report, Assert.Single(log.All).Text);
        Assert.Equal(EntityHandle.None, frame.Get<Cook>(entity).boss);
        frame.Resolve(frame.Get<Cook>(entity).wages).TryGet(Course.Main, out var wage);
        // For the doubled key the first entry has to win, so 5 is expected and not 6. Rows without
        // wages compare zero with zero.
        Assert.Equal(cook.wages.FirstOrDefault().Value, wage);
        Assert.True(frame.Has<Tired>(entity));
    }

    [Fact]
    public void Making_entities_leaves_nothing_to_the_garbage_collector()
    {
        using var frame = Camp.Start();
        var cook = new EntityTemplate(new Cook_Prototype { plan = [new() { hours = 8 }], friends = [1], wages = [new(Course.Main, 5)] });
        // The first creation stays outside the count, because code that runs for the first time
        // may allocate.
        frame.Create(cook);

        var before = GC.GetAllocatedBytesForCurrentThread();
        // The hundred entities all stay alive, and each has a plan, friends and wages, so
        // collections in the frame's heap are covered too.
        for (var i = 0; i < 100; i++)
            frame.Create(cook);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void An_unknown_template_makes_nobody()
    {
        using var frame = Camp.Start();
        using var log = new LogLines();

        Assert.Equal(EntityHandle.None, frame.Create(AssetId.Of("nobody")));
        Assert.Single(log.Errors);
    }

    public static TheoryData<string, string> BrokenTables => new()
    {
        { "[Kook]", "cook.toml:2:2: there is no component \"Kook\"; did you mean \"Cook\"?" },
        { "[Cook]\nboos = 1", "cook.toml:3:1: Cook has no field \"boos\"; did you mean \"boss\"?" },
        { "[Cook.shift]\nwith = \"me\"", "cook.toml:3:8: expected a whole number, found \"me\"" },
        { "[Cook]\nfingers = [1, 2, 3, 4, 5]", "cook.toml:3:11: there is room for 4 values, this list has 5" },
        { "[SimCollider]\nLayer = \"Nowhere\"", "cook.toml:3:9: there is no physics layer \"Nowhere\"" },
        { "[SimCollider]\nShape = { ball = 1 }", "cook.toml:3:11: a shape has no field \"ball\"" },
    };

    [Theory, MemberData(nameof(BrokenTables))]
    public void A_template_that_makes_no_sense_is_refused(string lines, string fault)
    {
        using var folder = new ContentFolder().Add("cook.toml", $"type = \"EntityTemplate\"\n{lines}");
        // Comparing with a list of one also fails when a single mistake causes further faults.
        Assert.Equal([fault], folder.Faults());
    }
}
