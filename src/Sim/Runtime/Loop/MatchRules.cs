namespace Cairnfall.Sim;

/// <summary>What the engine must know of this game to run its matches.</summary>
public class MatchRules : GameRules
{
    public override SimSystem[] CreateSystems(MatchConfig config) => SystemSetup.CreateSystems((RuntimeConfig)config);
    public override Func<PlayerCommand>[] CreateCommands(MatchConfig config) => PlayerCommands.Of((RuntimeConfig)config);
    public override MatchConfig CreateConfig() => new RuntimeConfig();
    public override PlayerRecord CreatePlayer() => new RuntimePlayer();
}
