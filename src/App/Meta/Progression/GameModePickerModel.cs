using Cairnfall.Sim;

namespace Cairnfall.App;

/// Chooses the next match.
public sealed class GameModePickerModel
{
    private const string FirstMap = "maps/first-fight";

    [Inject] private readonly StartOptions startOptions = null!;

    public GameSetup PrepareGameSetup()
    {
        var map = SimulationAssets.Find<DefinedMapConfig>(startOptions.Match is { } name ? $"maps/{name}" : FirstMap)!;
        return new GameSetup(SceneName.GameplayScene_Forest)
        {
            MatchmakingModeId = MatchmakingModeId.Singleplayer,
            PossibleGameModes = [map.gameMode],
            MapType = MapType.Defined,
            ModulesReferences = [.. map.modules.Select(module => SimulationAssets.Find(module)!.Path)],
            PossibleHeroPerks = [.. Enum.GetValues<HeroPerkId>().Where(perk => perk != 0)],
        };
    }

    public void GameplayStarted() { }

    public void GameplayFinished(bool isWon) { }
}

public sealed class GameModePickerModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<GameModePickerModel>().Shared();
}
