using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>The scene of the boot: the loading picture and the contexts that do the work.</summary>
public static class LoadingScreen
{
    public static void Build(StartOptions options)
    {
        BuildPicture();
        new SceneObject("Contexts").Add(new ContextCreator
        {
            CoreContext = AppContexts.Root(options),
            GameLoaderContext = AppContexts.Loader(),
        });
    }

    /// <summary>Draws one frame of the picture while the content is still being read.</summary>
    public static void ShowFirstPicture(Show show)
    {
        BuildIdlePicture();
        show.Frame(0);
        AppLog.Log("The first picture is shown.", LogTag.GameLoader);
    }

    /// <summary>The picture at 0 %, without the views that need a context.</summary>
    public static void BuildIdlePicture()
    {
        var canvas = Canvas.Create("Loading");
        CairnPicture.Add(canvas.Rect).Progress = AddBar(canvas.Rect);
    }

    /// <summary>Drawn above the first scene, which loads before this one is gone and shows the same picture: only the signs fade.</summary>
    private static void BuildPicture()
    {
        var canvas = Canvas.Create("Loading", sortingOrder: 50);
        var picture = CairnPicture.Add(canvas.Rect);
        var signs = canvas.Rect.AddRect("Signs");
        signs.Object.Add<CanvasGroup>();
        signs.Object.Add<GameLoaderView>();
        var bar = AddBar(signs);
        bar.Object.Add(new GameLoaderProgressBarView { ProgressBar = bar });
        picture.Progress = bar;
        var version = signs.AddLabel("Version", "", 24);
        version.Rect.Pin(At.LowerRight, -28, 20, 400, 36);
        version.Alignment = At.Right;
        version.Object.Add<AppVersionLabelView>();
    }

    private static Slider AddBar(Rect parent)
    {
        var bar = parent.AddBar("Progress", Palette.Gold, "0%");
        bar.Object.Get<Rect>()!.Pin(At.Bottom, 0, 64, 640, 40);
        bar.Value = 0;
        return bar;
    }
}
