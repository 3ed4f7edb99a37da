using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// Chooses the next match.
public sealed class GameModePickerModel
{
    private const string Maps = "maps/", FirstMap = "first-fight";

    [Inject] private readonly StartOptions startOptions = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;

    /// A null name gives the first map. Throws a FormatException for an unknown name.
    public static DefinedMapConfig FindMap(string? name)
    {
        if (SimulationAssets.Find<DefinedMapConfig>(Maps + (name ?? FirstMap)) is { } map)
            return map;
        var known = SimulationAssets.All.All.OfType<DefinedMapConfig>().Select(map => map.Path[Maps.Length..]).Order();
        throw new FormatException($"There is no map '{name}'. Known are {string.Join(", ", known)}.");
    }

    public GameSetup PrepareGameSetup()
    {
        var map = FindMap(startOptions.Match);
        return new GameSetup(SceneName.GameplayScene_Forest)
        {
            MatchmakingModeId = MatchmakingModeId.Singleplayer,
            PossibleGameModes = [map.gameMode],
            MapType = MapType.Defined,
            ModulesReferences = [.. map.modules.Select(module => SimulationAssets.Find(module)!.Path)],
            PossibleHeroPerks = [.. Enum.GetValues<HeroPerkId>().Where(perk => perk != 0)],
            Difficulty = trophiesModel.CurrentTier.difficulty,
        };
    }

    public void GameplayStarted() { }

    public void GameplayFinished(bool isWon) { }
}

public sealed class GameModePickerModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<GameModePickerModel>().Shared();
}
