using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Starts loading the first scene additively; the next step waits for it.</summary>
public sealed class LoadSceneAsync : ILoadingGameStep
{
    public bool IsDone { get; private set; }
    public bool IsFailed { get; private set; }

    public void Run(CrossStepsData data)
    {
        data.SceneToLoad = data.TutorialGameAfterLoading ? SceneName.GameplayScene_Forest : SceneName.MainScene;
        try
        {
            if (!SceneManagerHelper.IsSceneDuringLoading(data.SceneToLoad) && !SceneManagerHelper.IsSceneLoaded(data.SceneToLoad))
                SceneManagerHelper.Load(data.SceneToLoad, SceneLoadMode.Additive);
            IsDone = true;
        }
        catch (Exception exception)
        {
            AppLog.LogError($"Load scene exception {exception}");
            IsFailed = true;
        }
    }
}
