using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// Opens the gate for everything in the scene that reads the match: once, when there is something to read.
public sealed class GameFlowSupervisor : BasicSingleton<GameFlowSupervisor>
{
    private bool isGameReady;

    public event Action? OnGameReady;

    public static bool IsGameReady => Exist && Instance.isGameReady;

    public static bool GameIsReady() => KelSimulation.GameExist && GameplayAPI.IsInitialized
        && SceneManagerHelper.GetActiveSceneName() is SceneName.GameplayScene or SceneName.GameplayScene_Forest;

    protected override void OnStart() => StartRoutine(OpenWhenReady());

    private IEnumerable<Wait> OpenWhenReady()
    {
        while (!GameIsReady())
            yield return Wait.EndOfFrame;
        isGameReady = true;
        OnGameReady?.Invoke();
    }
}
