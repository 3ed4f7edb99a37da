using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>Finds players and a map for the current game, then dispatches MatchmakingDoneSignal.</summary>
public interface IMatchmaking
{
    void RunMatchmaking();
}

/// <summary>Tables from each mode to the classes that serve it.</summary>
public static class MatchmakingMaps
{
    private static readonly Dictionary<GameModeId, Type> buildersMap = new()
    {
        [GameModeId.BossFightMode] = typeof(BossFightMapBuilder),
        [GameModeId.WavesOfEnemiesMode] = typeof(WaveFightMapBuilder),
        [GameModeId.KillXEnemiesMode] = typeof(KillXEnemiesMapBuilder),
        [GameModeId.CaptureTheObjectiveMode] = typeof(CaptureObjectiveMapBuilder),
        [GameModeId.InfiniteRoguelikeMode] = typeof(InfiniteRoguelikeMapBuilder),
    };

    private static readonly Dictionary<MatchmakingModeId, Type> matchmakingModeMap = new()
    {
        [MatchmakingModeId.Singleplayer] = typeof(SinglePlayerMatchmakingModel),
        [MatchmakingModeId.FakeMultiplayer] = typeof(SinglePlayerMatchmakingModel),
        [MatchmakingModeId.Multiplayer] = typeof(COOPMatchmakingModel),
    };

    public static IMapBuilder? GetMapBuilder(InjectionBinder binder, GameModeId gameModeId)
        => buildersMap.TryGetValue(gameModeId, out var type)
            ? (IMapBuilder)binder.Get(type)
            : Missing<IMapBuilder>($"Cant find map Builder for mode '{gameModeId}'");

    /// <summary>For a headless match, which has no context.</summary>
    public static AbstractMapBuilder CreateMapBuilder(GameModeId gameModeId)
        => (AbstractMapBuilder)Activator.CreateInstance(buildersMap[gameModeId])!;

    public static IGameModeConfig? GetGameModeConfig(GameModeId gameModeId)
        => BaseGameModeConfig.Find(AppContent.All, gameModeId)
            ?? Missing<IGameModeConfig>($"Cant find mode config for mode '{gameModeId}'");

    public static IMatchmaking? GetProperMatchmakingForMode(InjectionBinder binder, MatchmakingModeId matchmakingModeId)
        => matchmakingModeMap.TryGetValue(matchmakingModeId, out var type) ? (IMatchmaking)binder.Get(type) : null;

    private static T? Missing<T>(string complaint) where T : class
    {
        AppLog.LogError(complaint, LogTag.Matchmaking);
        return null;
    }
}
