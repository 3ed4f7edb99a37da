using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

public sealed class UnloadScene(SceneName sceneName) : ILoadingGameStep
{
    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data) => SceneManagerHelper.Unload(sceneName, _ => IsDone = true);
}
