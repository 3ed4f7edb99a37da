/*
 * Checks the merged map that a chain of modules becomes: that its ground can be walked, where
 * modules and gates end up, and that the edge of the loaded window is closed. Most of it reads the
 * frame right after the match has begun; only the walls need ticks, because a body has to walk
 * against them. The ground validator is tested apart, on a tiny hand-made mesh.
 */
namespace Cairnfall.Sim.Tests.Modes;

public class MapsTest
{
    private static readonly AssetDatabase Assets = GameFolder.Assets;

    public static TheoryData<string> Fights =>
        [.. Assets.All.OfType<MapModuleConfig>().Where(IsFight).Select(module => module.Plan!.Name)];

    [Theory, MemberData(nameof(Fights))]
    public void One_can_walk_from_the_landing_through_a_fight_and_over_a_bridge(string fight)
    {
        // Three modules are as many as the first window holds, so the whole chain is loaded
        // without a reload.
        using var match = new HeadlessMatch("start-landing", fight, "bridge-planks");
        var frame = match.Frame;
        var ground = frame.GetNavMesh()!;
        var modules = frame.JexResolveList(frame.Global.DynamicMapData.modules);
        var start = frame.JexResolveList(frame.Global.heroSpawnPoints)[0].point;

        Assert.Equal(3, modules.Count);
        foreach (var module in modules)
        {
            // Asked in both directions, since ground that can be entered but not left would pass
            // one of them.
            Assert.Equal(PathResult.Found, ground.FindPath(start, module.exitPosition.ToFixedVec3, frame.NavigationRegions));
            Assert.Equal(PathResult.Found, ground.FindPath(module.exitPosition.ToFixedVec3, start, frame.NavigationRegions));
        }
        // The start module is 20 units long, so 20 units back from a spawn point is off the map.
        // Frame number 0 shows that paths are found before the first tick.
        Assert.Equal((PathResult.BadEnd, true),
            (ground.FindPath(start, start + new FixedVec3(0, 0, -20), frame.NavigationRegions), frame.Number == 0));
    }

    [Fact]
    public void Ground_that_names_what_it_does_not_have_is_reported()
    {
        // Two triangles allow the indices 0 and 1. The 2 in the second grid cell is one too high
        // and the -1 in the first center cell too low; the empty border cells give no fault.
        var ground = new SimNavMesh
        {
            Triangles = new NavTriangle[2], TriangleGrid = [[0, 1], [1, 2]], TriangleCenterGrid = [[-1], [1]], BorderGrid = [[], []],
        };
        using var log = new LogLines();
        NavMeshValidationSystem.ValidateNavMesh(ground);
        string[] faults =
        [
            "Triangle out of range. GridIndex:1 TriangleIndex:1 Value:2",
            "TriangleCenter out of range. GridIndex:0 TriangleIndex:0 Value:-1",
        ];
        Assert.Equal(faults, log.Errors.Select(line => line.Split("WARNING ")[1]));
    }

    [Fact]
    public void Modules_lie_end_to_end_around_the_origin_with_everything_that_stands_on_them()
    {
        using var match = new HeadlessMatch("start-landing", "std-stepping-ford", "std-shield-wall", "bridge-planks");
        var frame = match.Frame;
        var data = frame.Global.DynamicMapData;
        // The end is exclusive: modules 0 to 2 are loaded, and asking for module 3 gives the
        // default value.
        Assert.Equal((0, 3, default), (data.from, data.to, data.GetModuleByGlobalIndex(frame, 3)));

        // 20 + 42 + 42 units; half of it is 52.
        var places = new List<(int, int)>();
        foreach (var module in frame.JexResolveList(data.modules))
            places.Add((module.offset.Z, module.exitPosition.Z));
        Assert.Equal([(-52, -32), (-32, 10), (10, 52)], places);

        var gates = new List<string>();
        foreach (var (_, gate, place, here) in frame.Each<Gate, SimTransform, MapEntity>())
        {
            // The entity's place is an index into the things of its module's plan, so this leads
            // from the gate in the match back to the one in the drawing.
            var thing = Assets.Find<MapModuleConfig>($"modules/{ModuleOf(frame, here.Value)}")!.Plan!.Things[here.Value.place];
            Assert.Equal("things/gate", thing.Template);
            gates.Add($"{gate.Value.gateFunction} {gate.Value._lockedAreaId} at {place.Value.Position.Z}");
        }
        // Area ids are ten times the module index here, and -1 is a gate without an area. The ford
        // begins at -32, so its gates at -15 and 5 are 17 and 37 units into it.
        Assert.Equal(["Exit -1 at -37", "Entrance 10 at -15", "Exit 10 at 5", "Entrance 20 at 31", "Exit 20 at 47"], gates);
    }

    /// <summary>A body starts in the outermost doorway of the window and walks outward.</summary>
    [Theory]
    [InlineData(0, 2, 1)]
    [InlineData(1, 3, 1)]
    [InlineData(1, 3, -1)]
    public void Walls_close_the_open_ends_of_a_window(int from, int to, int outward)
    {
        using var match = new HeadlessMatch("start-landing", "bridge-planks", "bridge-planks", "bridge-planks");
        var window = match.Do(frame => DynamicMapHelpers.LoadNewMap(frame, (from, to)));
        var module = window.GetModuleByGlobalIndex(match.Frame, outward > 0 ? to - 1 : from);
        // Outward 1 takes the exit of the last loaded module, -1 the entrance of the first. In all
        // three cases the chain has a further module beyond that doorway which is not loaded.
        var doorway = outward > 0 ? module.exitPosition : module.offset + module.GetModuleConfig(match.Frame).entranceOffset;
        // Starts 2 units inside the doorway and 1 to the side.
        var walker = match.Do(frame => Arena.Enter(frame, (doorway + new IntVector3(1, 0, -2 * outward)).ToFixedVec3, "Hero"));
        match.Do(frame => frame.Get<MovingObject>(walker).standardMovement.inputMovementVector = new FixedVec2(0, outward));
        match.Wait(30);

        var end = match.Frame.Get<SimTransform>(walker).Position;
        // Raw has 16 fractional bits, hence 65536. Multiplying by outward makes the distance
        // positive on the inner side at both ends: doorway -10 and body at -9.7 give -0.3 * -1 =
        // 0.3.
        Assert.InRange((doorway.Z - end.Z).Raw * outward / 65536.0, 0.2, 0.5);
        Assert.True(match.Frame.Get<MovingObject>(walker).gravitionalMovement.isGrounded);
    }

    /// <summary>
    /// A start has hero spawn points and is left out, since the walk already begins with one.
    /// </summary>
    private static bool IsFight(MapModuleConfig module) => module.lockedAreas.Count > 0 && module.heroSpawnPoints.Count == 0;

    private static string ModuleOf(Frame frame, MapEntity entity) =>
        frame.RuntimeConfig.proceduralMap.modules[entity.moduleIndex].moduleName!;
}
