using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class SceneShortcuts
{
    extension(SceneManagerHelper)
    {
        public static void LoadLoadingScene() => SceneManagerHelper.Load(SceneName.LoadingScene, SceneLoadMode.Single);
        public static bool IsActiveScene(SceneName scene) => SceneManagerHelper.IsSceneActive(scene);
        public static int GetLoadedScenesCount() => Show.Scenes.Loaded.Count;
    }
}
