/*
 * Checks that the scenery laid out for a module agrees with the module's plan. Tests that take a
 * module name go from PlanOf through Layouts, which yields beds for the module's worlds and
 * variants, and measure the vertices of the beds' models. They gather the names of offenders and
 * assert that none are left, so a failure says which models are wrong. The gate is measured by its
 * models alone, the doorway test builds modules in a running Show, and the last test reads the
 * places dealt to a match.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;
using GateModels = Cairnfall.App.Presentation.Gate;

namespace Cairnfall.App.Tests.Match;

/// <summary>A module's scenery neither blocks nor hides the walkable ground.</summary>
public sealed class SceneryTests
{
    /// <summary>
    /// Heights in units: what rises above Knee must not stand on the way, and what rises above
    /// Chest must not hide it either.
    /// </summary>
    private const float Knee = 0.5f, Chest = 1.1f;

    /// <summary>What a unit of height hides of the ground behind it, seen from 52 degrees.</summary>
    private const float Hidden = 0.78f;

    /// <summary>How far leaves may hang over a border, in units.</summary>
    private const float Overhang = 0.3f;

    public static TheoryData<string> Modules => [.. ModuleThemes.Names, "practice"];

    [Theory]
    [MemberData(nameof(Modules))]
    public void Nothing_stands_in_the_way_or_hides_a_hero(string module)
    {
        var plan = PlanOf(module);
        foreach (var bed in Layouts(plan))
        {
            // Listed once, because two assertions below go through the same points.
            var places = Places(bed).ToList();

            // Layouts gives a joke only to plans with rooms. Where there is one, a model out of
            // Jokes.All must really have been placed.
            Assert.True(bed.Dress.Joke is null || Array.Exists(Jokes.All, bed.Instances.ContainsKey));
            Assert.Contains(bed.Look.Landmarks, landmark => bed.Instances.ContainsKey(landmark.Model));
            Assert.Empty(places.Where(at => at.Point.Y > Knee && IsWay(plan, at.Point)).Select(at => at.Name).Distinct());
            // A point hides the ground that lies 0.78 units farther along z for each unit of its
            // height. A vertex 2 units high at z = 3 hides the ground at z = 4.56, so that is the
            // place which must not be way.
            Assert.Empty(places.Where(at => at.Point.Y > Chest && IsWay(plan, at.Point + new Vector3(0, 0, at.Point.Y * Hidden)))
                .Select(at => at.Name).Distinct());
        }
    }

    [Theory]
    [MemberData(nameof(Modules))]
    public void Cover_is_no_taller_than_its_obstacle(string module)
    {
        const float obstacle = 2.4f;
        // Cover and posts are measured as models, without their copies. The 0.05 is tolerance, so
        // a top of 2.45 still passes.
        Assert.Empty((
            from bed in Layouts(PlanOf(module))
            from model in bed.Look.Cover.Append(bed.Look.Post)
            let top = model.At(0).Vertices.Max(corner => corner.Position.Y)
            where top > obstacle + 0.05f
            select $"{model.Name} {top}").Distinct());
    }

    /// <summary>The bars fill the gate's collider, and the nearest hero behind them stands with all of his ring in sight.</summary>
    [Fact]
    public void A_gate_leaves_its_opening_free_and_shows_the_hero_whom_it_shuts_in()
    {
        const float halfOpening = 2, halfDepth = 0.5f, body = 0.45f, ring = 0.8f;
        var posts = ((Model[])[GateModels.Frame, GateModels.Lights]).SelectMany(model => model.At(0).Vertices)
            .Select(corner => corner.Position).ToList();
        var bars = GateModels.Bars.At(0).Vertices.Select(corner => corner.Position).ToList();

        // Posts and lights must keep out of the 4 units between x = -2 and x = 2 at any height.
        Assert.All(posts, at => Assert.True(MathF.Abs(at.X) > halfOpening));
        Assert.InRange(bars.Max(at => at.X), halfOpening - 0.1f, halfOpening + 0.1f);
        // Behind the gate a hero's centre comes no nearer than 0.5 + 0.45 = 0.95, and his ring
        // reaches 0.8 towards the camera, to z = 0.15. The ground that the bars hide must end
        // before that.
        Assert.InRange(bars.Max(at => at.Z + at.Y * Hidden), 0, halfDepth + body - ring);
        // On the near side the bars may stand out of the collider by half a body at most, which is
        // z = -0.725.
        Assert.True(bars.Min(at => at.Z) > -halfDepth - body / 2);
    }

    [Theory]
    [MemberData(nameof(Modules))]
    public void No_floor_is_laid_over_water_or_a_pit(string module)
    {
        // A floor's corner fails only if the cells at all four points around it are water, so an
        // edge that hangs over by less than Overhang is allowed. The plaza's mosaic may be null,
        // which matches no placed model.
        Assert.Empty((
            from bed in Layouts(PlanOf(module))
            let floors = (Model?[])[bed.Look.Plaza?.Mosaic, .. Mosaics.Flags, .. bed.Look.Patches, .. bed.Look.Stories]
            from pair in bed.Instances
            where floors.Contains(pair.Key)
            from copy in pair.Value
            from corner in pair.Key.At(0).Vertices
            let at = Vector3.Transform(corner.Position, copy)
            where Strew.Ring(4, Overhang).Select(aside => bed.CellAt(at.X + aside.X, at.Z + aside.Z))
                .All(cell => bed.Land.IsWater(cell.Column, cell.Row))
            select pair.Key.Name).Distinct());
    }

    [Fact]
    public void A_doorway_is_barred_while_no_module_stands_behind_it()
    {
        using var show = new Show();
        ModuleScenery.Build("modules/bridge-planks 0 0 Sea 0 -1 - modules/bridge-arches");
        var next = ModuleScenery.Build("modules/bridge-arches 18 0 Sea 0 -1 modules/bridge-planks -");
        next.Position = new Vector3(0, 0, 18);

        // The two modules name each other as neighbours, so only the outer ends are barred: the
        // start of the first at 0 and the end of the second at 36. Where they meet, at 18, the way
        // is open.
        Assert.Equal([0, 36], Barricades());
        next.Destroy();
        // With its neighbour gone, the first module must bar its far end at 18, though its recipe
        // still names that neighbour.
        Assert.Equal([0, 18], Barricades());

        // Draws four pictures before it looks, so that the modules can react to a change. Inactive
        // barricades are left out, and the places are sorted because the order of the search does
        // not matter.
        IEnumerable<float> Barricades()
        {
            for (var frame = 0; frame < 4; frame++)
                show.Frame(1 / 60.0);
            return Show.Scenes.FindAll<MeshRenderer>().Where(mesh => mesh.Model == Wayside.Barricade && mesh.Object.Active)
                .Select(mesh => MathF.Abs(MathF.Round(mesh.Object.Position.Z))).Order();
        }
    }

    [Fact]
    public void Every_match_begins_with_another_picture_of_its_world_and_tells_one_joke()
    {
        string[] recipe = ["modules/start-landing", "modules/std-potters-hill", "modules/bridge-roots", "modules/std-watch-post"];
        foreach (var world in Enum.GetValues<Surroundings>())
        {
            // Each place is written out as text and read back, so the checks below also cover what
            // the text form keeps.
            var matches = Enumerable.Range(0, 40).Select(seed => Enumerable.Range(0, recipe.Length)
                .Select(index => ChainPlace.Read(ChainPlace.In(recipe, index, world, seed).ToString())).ToList()).ToList();

            // The landing's variant is its luck modulo the number of variants. Forty seeds must
            // give at least nine different ones.
            Assert.True(matches.Select(places => places[0].Luck % ModuleDress.Variants).Distinct().Count() > 8);
            // In each match exactly one place may have both a joke and a plan with rooms. The
            // slice cuts off the eight characters of "modules/", which PlanOf puts in front again.
            Assert.All(matches, places => Assert.Single(places, place => place.Joke is not null && PlanOf(place.Module[8..])
                .Rooms.Count > 0));
        }
    }

    /// <summary>The landing has all its layouts in each world. Each layout of a fight tells another joke.</summary>
    private static IEnumerable<ModuleBed> Layouts(ModulePlan plan) =>
        from world in plan.Type == ModuleTypeEnum.Start ? Enum.GetValues<Surroundings>() : [default]
        from variant in Enumerable.Range(0, ModuleDress.Variants)
        let joke = plan.Rooms.Count > 0 ? Jokes.All[variant % Jokes.All.Length] : null
        let dress = ModuleDress.Of(plan, world, variant) with { Joke = joke, Near = SceneryLooks.Meadow, Far = SceneryLooks.Meadow }
        select ModuleScenery.LayOut(dress);

    /// <summary>
    /// Takes the name without its "modules/" prefix. An unknown module or one without a plan makes
    /// the test fail by an exception in the caller.
    /// </summary>
    private static ModulePlan PlanOf(string module) => SimulationAssets.Find<MapModuleConfig>("modules/" + module)!.Plan!;

    /// <summary>The vertices of all scenery but the plan's own obstacles, which are as high as the rules make them.</summary>
    private static IEnumerable<(string Name, Vector3 Point)> Places(ModuleBed bed) =>
        from pair in bed.Instances
        where pair.Key != bed.Look.Pillar?.Model
        from copy in pair.Value
        let cell = bed.CellAt(copy.Translation.X, copy.Translation.Z)
        where bed[cell.Column, cell.Row] is not (CellKind.Boulder or CellKind.Fence)
        from corner in pair.Key.At(1).Vertices
        select (pair.Key.Name, Vector3.Transform(corner.Position, copy));

    /// <summary>
    /// All corners of a square around the point must be walkable. With a border at x = 0, a point
    /// at x = 0.25 has corners at -0.05 and is not yet way, which lets leaves hang over by
    /// Overhang.
    /// </summary>
    private static bool IsWay(ModulePlan plan, Vector3 at)
        => IsWalkable(plan, at.X - Overhang, at.Z - Overhang) && IsWalkable(plan, at.X + Overhang, at.Z - Overhang)
            && IsWalkable(plan, at.X - Overhang, at.Z + Overhang) && IsWalkable(plan, at.X + Overhang, at.Z + Overhang);

    private static bool IsWalkable(ModulePlan plan, float x, float z)
    {
        // Cells are 2 units wide, columns are centred on x = 0 and rows begin at z = 0. With 18
        // columns, x = -17 gives 0.5 and so column 0. The floor matters: a bare cast would turn
        // -0.5 into 0 and take a point outside for one inside.
        var (column, row) = ((int)MathF.Floor((x + plan.Columns) / 2), (int)MathF.Floor(z / 2));
        // The bounds come first, so the plan is not asked for a cell that it lacks. The comparison
        // relies on the order of CellKind: a new kind placed before Water counts as walkable here.
        return column >= 0 && column < plan.Columns && row >= 0 && row < plan.Rows && plan[column, row] < CellKind.Water;
    }
}
