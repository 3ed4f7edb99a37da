using Cairnfall.App.Meta;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// Registers the builder of each scene.
public static class AppScenes
{
    /// Throws a FormatException when the options name an unknown map or tier.
    public static void Register(StartOptions options)
    {
        DirectMatch.CreateSetup(options);
        Add(SceneName.GDPRScene, () =>
        {
            LoadingScreen.BuildIdlePicture();
            new SceneObject("Start").Add(new LoadScene(SceneName.LoadingScene));
        });
        Add(SceneName.LoadingScene, () => LoadingScreen.Build(options));
        if (!options.Fails("scene"))
            Add(SceneName.MainScene, MainScreen.Build);
        Add(SceneName.GameplayScene, MatchScene.Build);
        Add(SceneName.GameplayScene_Forest, MatchScene.Build);
        Add(SceneName.Camp, CampScene.Build);
        Add(SceneName.EmptyScene, static () => { });
        Show.Scenes.RegisterModules(ModuleScenery.Build);
    }

    private static void Add(SceneName scene, Action build) => Show.Scenes.Register(scene.ToString(), build);
}
