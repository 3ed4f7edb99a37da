using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Leads from the first scene to the next, once it has been drawn.
public sealed class LoadScene(SceneName sceneName) : Behaviour
{
    protected override void OnStart() => StartRoutine(Leave());

    private IEnumerable<Wait> Leave()
    {
        yield return Wait.EndOfFrame;
        SceneManagerHelper.Load(sceneName, SceneLoadMode.Single);
    }
}
