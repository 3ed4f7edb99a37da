using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>A page that starts the whole game on a tier's prepared save and then takes the given steps, half a second apart.</summary>
internal sealed record MenuPage(string Name, int Tier, params Action[] Steps)
{
    private const double BetweenSteps = 0.5;

    /// <summary>True after the last step.</summary>
    public bool IsReady { get; private set; }

    public static bool IsMenuOpen
        => SceneManagerHelper.IsSceneLoaded(SceneName.MainScene) && !SceneManagerHelper.IsSceneLoaded(SceneName.LoadingScene);

    /// <summary>Anything that the menu's context can inject.</summary>
    public static T Get<T>() where T : class => Show.Scenes.Find<MenuContextView>()!.Context!.InjectionBinder.Get<T>();

    /// <summary>A step that clicks the newest active button of this name.</summary>
    public static Action Press(string button)
        => () => Show.Scenes.FindAll<KelButton>().Last(one => one.Object.Name == button).ForceClick();

    /// <summary>A step that taps a key, which also shows the focus.</summary>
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
