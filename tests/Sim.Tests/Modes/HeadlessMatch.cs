namespace Cairnfall.Sim.Tests.Modes;

/// The whole game without a picture, on real modules, in replay mode.
internal static class HeadlessMatch
{
    public static SimGame On(params string[] modules) => On(GameModeId.None, modules);

    public static SimGame On(GameModeId mode, params string[] modules) => new(new MatchSetup
    {
        Rules = new MatchRules(),
        Assets = GameFolder.Assets,
        ReplayMode = true,
        Config = new RuntimeConfig
        {
            Seed = 7,
            GameStage = 1,
            CurrentGameMode = mode,
            proceduralMap = new SimulationProceduralMap(
                [.. modules.Select(module => new SimulationMapModule(GameFolder.Assets.Find<MapModuleConfig>($"modules/{module}")!))]),
        },
    });
}
