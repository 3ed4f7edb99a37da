using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Raises OnGameReady once, when the simulation and GameplayAPI are available to the scene's behaviours.</summary>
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
