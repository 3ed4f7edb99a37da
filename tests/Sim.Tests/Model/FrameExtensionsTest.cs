/*
 * Tests what a frame offers beside its entities: the registry of component types, the substitutes
 * for kinds of enemy that a match does not allow, and the search for a map module by position.
 * Each test starts a small match of its own and works on that frame directly.
 */
namespace Cairnfall.Sim.Tests;

public class FrameExtensionsTest
{
    [Fact]
    public void A_frame_knows_every_component_of_the_game()
    {
        var frame = SmallMatch.Start(new RuntimeConfig { Seed = 3 });
        var declared = typeof(Hero).Assembly.GetTypes().Where(type => type.IsValueType && type.IsAssignableTo(typeof(IComponent)));
        // Except leaves the component structs that are declared but not registered, so a failure
        // names the forgotten type.
        Assert.Empty(declared.Except(ComponentTypes.All.Select(type => type.Type)));

        var hero = frame.Create();
        frame.Set(hero, new Hero { heroLevel = 4 });
        frame.Global.simulationTime = 2;
        Assert.Equal((4, 2), (frame.Get<Hero>(hero).heroLevel, (int)frame.Global.simulationTime));
        Assert.Equal(2, frame.GlobalGameConfig.spawnDelay);
    }

    [Fact]
    public void Kinds_that_a_match_does_not_allow_are_drawn_once_for_the_whole_match()
    {
        NpcId[] ordinary = [NpcId.Skeleton, NpcId.Giant];
        var frame = SmallMatch.Start(new RuntimeConfig { Seed = 3, possibleNpcs = [.. ordinary, NpcId.FrogBoss] });
        Assert.Equal(NpcId.FrogBoss, frame.ValidatePossibleNpcs(NpcId.FrogBoss));

        var strangers = Enum.GetValues<NpcId>().Except(frame.RuntimeConfig.possibleNpcs).ToList();
        var luck = frame.Rng;
        var substitutes = strangers.ConvertAll(frame.ValidatePossibleNpcs);
        // Both ordinary kinds must turn up among the substitutes. The boss is allowed too, but
        // never stands in for a stranger.
        Assert.Equal(ordinary, substitutes.Distinct().Order());
        Assert.Equal(substitutes, strangers.ConvertAll(frame.ValidatePossibleNpcs));
        // Finding a substitute must not use up the frame's own random numbers.
        Assert.Equal(luck, frame.Rng);
    }

    [Fact]
    public void Where_a_module_ends_the_next_one_begins()
    {
        var frame = SmallMatch.Start(new RuntimeConfig());
        var modules = frame.JexAllocateList(frame.Global.DynamicMapData.modules, 2);
        modules.Add(new DynamicMapModuleData { globalModuleIndex = 4, exitPosition = new(0, 0, 40) });
        modules.Add(new DynamicMapModuleData { globalModuleIndex = 5, exitPosition = new(0, 0, 80) });
        frame.Global.DynamicMapData.modules = modules.Ptr;

        // An exit belongs to the next module: z = 39 is still in module 4, 40 is already in 5, and
        // 80, where the last one ends, gives -1.
        Assert.Equal([4, 5, -1], new[] { 39, 40, 80 }.Select(z =>
        {
            frame.TryGetGlobalMapModuleIndex(new FixedVec3(0, 0, z), out var index);
            return index;
        }));
    }
}
