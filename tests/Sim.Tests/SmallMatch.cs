namespace Cairnfall.Sim.Tests;

/// <summary>A match with the content that every match needs, and only the systems that a test asks for.</summary>
internal static class SmallMatch
{
    public static Frame Start(RuntimeConfig config, params SimSystem[] systems) => Start(config, new GlobalGameConfig(), systems);

    public static Frame Start(RuntimeConfig config, GlobalGameConfig game, params SimSystem[] systems)
    {
        var assets = new AssetDatabase();
        assets.Add(game, "match/game");
        assets.Add(new SimulationConfig { globalGameConfig = new(game.Id) }, "match/simulation");
        return Frame.Start(new Match { Config = config, Assets = assets, Systems = new SystemList(systems) });
    }
}
