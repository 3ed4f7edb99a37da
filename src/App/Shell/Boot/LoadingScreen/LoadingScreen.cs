using Cairnfall.Stage;

namespace Cairnfall.App;

/// The scene that boots: its picture, and the contexts that do the work behind it.
public static class LoadingScreen
{
    public static void Build(StartOptions options)
    {
        var canvas = Canvas.Create("Loading", sortingOrder: 50);
        canvas.Object.Add<CanvasGroup>();
        canvas.Object.Add<GameLoaderView>();
        canvas.Rect.AddPanel("Sky", new PanelLook(Color.Hex(0x3B2A6B), Color.Hex(0xF0875A)) { Radius = 0 });
        var title = canvas.Rect.AddLabel("Title", "Cairnfall", 150, TextLook.Thick);
        title.Rect.PinCenter(At.Center, 0, 60, 1200, 220);
        var bar = canvas.Rect.AddBar("Progress", Palette.Gold, "0%");
        bar.Object.Get<Rect>()!.Pin(At.Bottom, 0, 120, 720, 44);
        bar.Object.Add(new GameLoaderProgressBarView { ProgressBar = bar });
        var version = canvas.Rect.AddLabel("Version", "", 24);
        version.Rect.Pin(At.LowerRight, -28, 20, 400, 36);
        version.Alignment = At.Right;
        version.Object.Add<AppVersionLabelView>();
        new SceneObject("Contexts").Add(new ContextCreator
        {
            CoreContext = AppContexts.Root(options),
            GameLoaderContext = AppContexts.Loader(),
        });
    }
}
