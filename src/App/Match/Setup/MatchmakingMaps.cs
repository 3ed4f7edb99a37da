using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// Finds players and a map for the current game, then dispatches MatchmakingDoneSignal.
public interface IMatchmaking
{
    void RunMatchmaking();
}

/// Chooses the modules of a match's map.
public interface IMapBuilder
{
    /// With useMemory, modules that were played less often are preferred.
    IReadOnlyList<string> Build(GameSetup gameSetup, bool useMemory);
}

/// Tables from each mode to the classes that serve it.
public static class MatchmakingMaps
{
    private static readonly Dictionary<GameModeId, Type> buildersMap = [];

    private static readonly Dictionary<GameModeId, Type> gameModeConfigsMap = new()
    {
        [GameModeId.BossFightMode] = typeof(BossFightGameModeConfig),
        [GameModeId.WavesOfEnemiesMode] = typeof(WaveFightGameModeConfig),
        [GameModeId.KillXEnemiesMode] = typeof(KillXEnemiesGameModeConfig),
        [GameModeId.CaptureTheObjectiveMode] = typeof(CaptureObjectiveGameModeConfig),
        [GameModeId.InfiniteRoguelikeMode] = typeof(InfiniteRoguelikeGameModeConfig),
    };

    private static readonly Dictionary<MatchmakingModeId, Type> matchmakingModeMap = new()
    {
        [MatchmakingModeId.Singleplayer] = typeof(SinglePlayerMatchmakingModel),
        [MatchmakingModeId.FakeMultiplayer] = typeof(SinglePlayerMatchmakingModel),
    };

    public static IMapBuilder? GetMapBuilder(InjectionBinder binder, GameModeId gameModeId)
        => Get<IMapBuilder>(binder, buildersMap.GetValueOrDefault(gameModeId), $"Cant find map Builder for mode '{gameModeId}'");

    public static IGameModeConfig? GetGameModeConfig(InjectionBinder binder, GameModeId gameModeId)
        => Get<IGameModeConfig>(binder, gameModeConfigsMap.GetValueOrDefault(gameModeId), $"Cant find mode config for mode '{gameModeId}'");

    public static IMatchmaking? GetProperMatchmakingForMode(InjectionBinder binder, MatchmakingModeId matchmakingModeId)
        => matchmakingModeMap.TryGetValue(matchmakingModeId, out var type) ? (IMatchmaking)binder.Get(type) : null;

    private static T? Get<T>(InjectionBinder binder, Type? type, string complaint) where T : class
    {
        if (type is not null)
            return (T)binder.Get(type);
        AppLog.LogError(complaint, LogTag.Matchmaking);
        return null;
    }
}
