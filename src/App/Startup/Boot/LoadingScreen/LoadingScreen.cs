using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// The scene of the boot: the loading picture and the contexts that do the work.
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

    /// Drawn above the first scene, which loads before this one is gone and shows the same picture, so only the signs fade.
    private static void BuildPicture()
    {
        var canvas = Canvas.Create("Loading", sortingOrder: 50);
        var picture = CairnPicture.Add(canvas.Rect);
        var signs = canvas.Rect.AddRect("Signs");
        signs.Object.Add<CanvasGroup>();
        signs.Object.Add<GameLoaderView>();
        var bar = signs.AddBar("Progress", Palette.Gold, "0%");
        bar.Object.Get<Rect>()!.Pin(At.Bottom, 0, 64, 640, 40);
        bar.Object.Add(new GameLoaderProgressBarView { ProgressBar = bar });
        picture.Progress = bar;
        var version = signs.AddLabel("Version", "", 24);
        version.Rect.Pin(At.LowerRight, -28, 20, 400, 36);
        version.Alignment = At.Right;
        version.Object.Add<AppVersionLabelView>();
    }
}
