using Cairnfall.Stage;

namespace Cairnfall.App;

/// Brings the scene of the match, and lets the others go.
public sealed class LoadGameSceneCommand : KelCommand
{
    [Inject] private readonly GameSetup gameSetup = null!;

    public override void Execute()
    {
        if (!gameSetup.IsValid())
        {
            AppLog.LogError("Can't load gameplay scene. Game setup is wrong!");
            return;
        }
        Retain();
        var scene = gameSetup.MainGameScene;
        if (!SceneManagerHelper.IsSceneLoaded(scene))
            SceneManagerHelper.Load(scene, SceneLoadMode.Additive, _ => UnloadOthers());
        else if (SceneManagerHelper.IsSceneActive(scene))
            Release();
        else
            UnloadOthers();
    }

    private void UnloadOthers()
    {
        var others = SceneManagerHelper.GetLoadedScenes();
        others.Remove(gameSetup.MainGameScene);
        var left = others.Count;
        foreach (var scene in others)
            SceneManagerHelper.Unload(scene, _ => ReleaseAfter(--left));
        SceneManagerHelper.SetSceneAsActive(gameSetup.MainGameScene);
        ReleaseAfter(left);
    }

    private void ReleaseAfter(int scenesLeft)
    {
        if (scenesLeft == 0)
            Release();
    }
}
