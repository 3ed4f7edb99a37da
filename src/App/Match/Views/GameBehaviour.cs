using Cairnfall.Stage;

namespace Cairnfall.App.Match;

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
        if (!GameFlowSupervisor.Exist)
        {
            Show.Log.Error("[GameBehaviour] Game flow supervisor not exist!");
            return;
        }
        gate = GameFlowSupervisor.Instance;
        gate.OnGameReady += GameReady;
    }

    protected override void OnDestroyed() => gate?.OnGameReady -= GameReady;

    protected virtual void GameReady() { }
}
