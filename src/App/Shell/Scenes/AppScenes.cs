using Cairnfall.Stage;

namespace Cairnfall.App;

/// What every scene of the application is made of.
public static class AppScenes
{
    /// Throws a FormatException when the options name a map that is not there.
    public static void Register(StartOptions options)
    {
        GameModePickerModel.FindMap(options.Match);
        Add(SceneName.GDPRScene, () => new SceneObject("Start").Add(new LoadScene(SceneName.LoadingScene)));
        Add(SceneName.LoadingScene, () => LoadingScreen.Build(options));
        if (!options.Fails("scene"))
            Add(SceneName.MainScene, MainScreen.Build);
        Add(SceneName.GameplayScene_Forest, MatchScene.Build);
        Show.Scenes.RegisterModules(ModuleScenery.Build);
    }

    private static void Add(SceneName scene, Action build) => Show.Scenes.Register(scene.ToString(), build);
}
