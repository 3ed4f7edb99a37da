using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// A page that starts the whole game on the prepared save of a tier, and then takes the given steps, half a second apart.
internal sealed record MenuPage(string Name, int Tier, params Action[] Steps)
{
    private const double BetweenSteps = 0.5;

    /// True after the last step.
    public bool IsReady { get; private set; }

    public static bool IsMenuOpen
        => SceneManagerHelper.IsSceneLoaded(SceneName.MainScene) && !SceneManagerHelper.IsSceneLoaded(SceneName.LoadingScene);

    /// Anything that the menu's context can inject.
    public static T Get<T>() where T : class => Show.Scenes.Find<MenuContextView>()!.Context!.InjectionBinder.Get<T>();

    /// A step that clicks the newest active button of this name.
    public static Action Press(string button)
        => () => Show.Scenes.FindAll<KelButton>().Last(one => one.Object.Name == button).ForceClick();

    /// A step that taps a key, which also shows the focus.
    public static Action Tap(Key key) => () =>
    {
        Show.Devices.Press(key);
        Show.Devices.Release(key);
    };

    public static Action Open<T>(Action<T>? construct = null) where T : Window, new()
        => () => Get<WindowFactory>().CreateWindow(construct).Show();

    public void Build()
    {
        AppScenes.Register(new StartOptions { Tier = Tier, Quality = Show.Quality.Level });
        SceneManagerHelper.Load(SceneName.GDPRScene, SceneLoadMode.Single);
        Show.Routines.StartGlobal(Walk());
    }

    private IEnumerable<Wait> Walk()
    {
        yield return Wait.Until(() => IsMenuOpen);
        foreach (var step in Steps)
        {
            yield return Wait.RealSeconds(BetweenSteps);
            step();
        }
        IsReady = true;
    }
}
