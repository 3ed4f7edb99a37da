using Cairnfall.Stage;

namespace Cairnfall.App;

/// The scene that boots: its picture, and the contexts that do the work behind it.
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

    /// Above the first scene, which is there before this one has faded.
    private static void BuildPicture()
    {
        var canvas = Canvas.Create("Loading", sortingOrder: 50);
        canvas.Object.Add<CanvasGroup>();
        canvas.Object.Add<GameLoaderView>();
        var picture = canvas.Rect.AddRect("Picture");
        var title = canvas.Rect.AddLabel("Title", "Cairnfall", 170, TextLook.Thick);
        (title.Color, title.Shade) = (Color.White, Color.Hex(0xFFE3B0));
        title.Rect.PinCenter(At.Center, 0, 270, 1400, 240);
        var bar = canvas.Rect.AddBar("Progress", Palette.Gold, "0%");
        bar.Object.Get<Rect>()!.Pin(At.Bottom, 0, 64, 640, 40);
        bar.Object.Add(new GameLoaderProgressBarView { ProgressBar = bar });
        picture.Object.Add(new CairnPicture { Progress = bar });
        var version = canvas.Rect.AddLabel("Version", "", 24);
        version.Rect.Pin(At.LowerRight, -28, 20, 400, 36);
        version.Alignment = At.Right;
        version.Object.Add<AppVersionLabelView>();
    }
}
