using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

public sealed class VerifyCurrentScene : TimeoutableStep, ILoadingGameStep
{
    private CrossStepsData data = new();
    private bool waitingToActivate;

    public bool IsDone => waitingToActivate && SceneManagerHelper.IsSceneActive(data.SceneToLoad);
    public override float MaxDuration => 10;

    public override void Run(CrossStepsData data)
    {
        base.Run(data);
        this.data = data;
    }

    public void Update()
    {
        if (waitingToActivate || !SceneManagerHelper.IsSceneLoaded(data.SceneToLoad))
            return;
        SceneManagerHelper.SetSceneAsActive(data.SceneToLoad);
        waitingToActivate = true;
    }
}
