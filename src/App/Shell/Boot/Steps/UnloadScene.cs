namespace Cairnfall.App;

public sealed class UnloadScene(SceneName sceneName) : ILoadingGameStep
{
    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data) => SceneManagerHelper.Unload(sceneName, _ => IsDone = true);
}
