using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Loads the next scene once the first one has been drawn.</summary>
public sealed class LoadScene(SceneName sceneName) : Behaviour
{
    protected override void OnStart() => StartRoutine(Leave());

    private IEnumerable<Wait> Leave()
    {
        yield return Wait.EndOfFrame;
        SceneManagerHelper.Load(sceneName, SceneLoadMode.Single);
    }
}
