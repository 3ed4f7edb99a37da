/*
 * Joins the named modules into a procedural map and begins a match on it inside the constructor,
 * so a test has a running match at once; At and Enter then turn places within a module into places
 * on the merged map.
 */
namespace Cairnfall.Sim.Tests.Modes;

/// <summary>Fixture: a complete match on real modules, without graphics.</summary>
internal sealed class HeadlessMatch : ScriptedMatch
{
    private readonly RuntimeConfig config;

    public HeadlessMatch(params string[] modules) : this(new RuntimeConfig { Seed = 7, GameStage = 1 }, modules) { }

    public HeadlessMatch(RuntimeConfig config, params string[] modules) : this(config, GameFolder.Assets, modules) { }

    public HeadlessMatch(RuntimeConfig config, AssetDatabase assets, params string[] modules)
    {
        // Rules builds the systems from this field, so it is filled before Begin.
        this.config = config;
        // Writes into the caller's config, so a map that it already had is replaced. The order of
        // the names gives the module index that At and Enter take.
        config.proceduralMap = new([.. modules.Select(module =>
            new SimulationMapModule(GameFolder.Assets.Find<MapModuleConfig>($"modules/{module}")!))]);
        Begin(config, assets);
    }

    protected override SimSystem[] Rules => SystemSetup.CreateSystems(config);

    /// <summary>A place of a loaded module, on the merged map.</summary>
    public static FixedVec3 At(Frame frame, int module, FixedVec3 place) =>
        place + frame.Global.DynamicMapData.GetModuleByGlobalIndex(frame, module).offset;

    /// <summary>Creates a living object at a place of a module.</summary>
    public static EntityHandle Enter<T>(Frame frame, int module, FixedVec3 place, T what) where T : unmanaged, IComponent
    {
        var somebody = frame.Create();
        frame.Set(somebody, new SimTransform { Position = At(frame, module, place), Rotation = FixedQuat.Identity });
        frame.Set(somebody, new AllModifiersComponent());
        frame.Set(somebody, new LivingObject());
        frame.Get<LivingObject>(somebody).Initialize(frame, 100);
        frame.Set(somebody, what);
        return somebody;
    }
}
