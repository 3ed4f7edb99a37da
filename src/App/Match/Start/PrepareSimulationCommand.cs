using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Runs when the map is loaded: builds the match's RuntimeConfig as soon as the rest of the application is ready.</summary>
public sealed class PrepareSimulationCommand(Game? game, RuntimeConfigModel runtimeConfigModel, ProceduralMap proceduralMap,
    BrokenMatchModel brokenMatchModel, StartSimulationSignal startSimulationSignal, ExitGameSignal exitGameSignal,
    MapLoadedSignal mapLoadedSignal, MapLoadingFailedSignal failedSignal) : KelCommand
{
    private Routine? waiting;

    /// <summary>MapLoadedSignal also comes when a running match reloads modules, and when the player left during the first load.</summary>
    public override void Execute()
    {
        if (KelSimulation.GameExist || brokenMatchModel.IsGivenUp)
            return;
        AppLog.Log("Preparing simulation. Adding listeners... ", LogTag.Game);
        Retain();
        exitGameSignal.AddListener(HandleExit);
        mapLoadedSignal.AddListener(HandleNewerMap);
        waiting = Show.Routines.StartGlobal(StartWhenReady());
    }

    private IEnumerable<Wait> StartWhenReady()
    {
        while (!GameplayAPI.IsInitialized)
            yield return Wait.EndOfFrame;
        if (game is null)
            AppLog.LogError("Starting game canceled. Game is null. Something other was kill a game.", LogTag.Matchmaking);
        else
            failedSignal.Guard(() => StartSimulation(game));
        Finish();
    }

    private void StartSimulation(Game game)
        => startSimulationSignal.Dispatch(game.GameSetup.MatchmakingModeId, runtimeConfigModel.GenerateRuntimeConfig(game, proceduralMap));

    private void HandleExit(ExitGameSignalData data)
    {
        AppLog.Log("Preparing simulation. Exit game event received.");
        Finish();
    }

    private void HandleNewerMap(ProceduralMap map)
    {
        AppLog.Log("Preparing simulation. Map loaded event received.");
        Finish();
    }

    private void Finish()
    {
        AppLog.Log("Preparing simulation. Finishing command.", LogTag.Game);
        waiting?.Stop();
        exitGameSignal.RemoveListener(HandleExit);
        mapLoadedSignal.RemoveListener(HandleNewerMap);
        Release();
    }
}
