using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>Base of a match's behaviours, which start work in GameReady. Overrides of OnStart and OnDestroyed must call the base.</summary>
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
