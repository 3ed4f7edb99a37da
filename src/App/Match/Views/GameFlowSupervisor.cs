using Cairnfall.Stage;

namespace Cairnfall.App;

/// Opens the gate for everything in the scene that reads the match: once, when there is something to read.
public sealed class GameFlowSupervisor : Behaviour
{
    private bool isGameReady;

    public event Action? OnGameReady;

    public static GameFlowSupervisor? Current => Show.Scenes.Find<GameFlowSupervisor>();
    public static bool IsGameReady => Current is { isGameReady: true };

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

/// Lives in the scene of a match and begins with GameReady, not before. Whoever extends OnStart or OnDestroyed calls the base.
public abstract class GameBehaviour : Behaviour
{
    private GameFlowSupervisor? gate;

    protected override void OnStart()
    {
        if (GameFlowSupervisor.IsGameReady)
        {
            GameReady();
            return;
        }
        gate = GameFlowSupervisor.Current;
        if (gate is null)
            Show.Log.Error("[GameBehaviour] Game flow supervisor not exist!");
        else
            gate.OnGameReady += GameReady;
    }

    protected override void OnDestroyed() => gate?.OnGameReady -= GameReady;

    protected virtual void GameReady() { }
}
