using Cairnfall.App.Meta;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Registers the builder of each scene.</summary>
public static class AppScenes
{
    /// <summary>Throws a FormatException when the options name an unknown map, tier or hero.</summary>
    public static void Register(StartOptions options)
    {
        DirectMatch.CreateSetup(options);
        if (options.HeroId is { } hero)
            CheckHero(hero);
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

    /// <summary>A HeroId without a HeroConfig cannot spawn; the match would wait for it for ever.</summary>
    private static void CheckHero(HeroId hero)
    {
        var known = SimulationAssets.All.All.OfType<HeroConfig>().Select(config => config.heroId).Order().ToList();
        if (!known.Contains(hero))
            throw new FormatException($"There is no hero '{hero}'. Known are {string.Join(", ", known)}.");
    }

    private static void Add(SceneName scene, Action build) => Show.Scenes.Register(scene.ToString(), build);
}
