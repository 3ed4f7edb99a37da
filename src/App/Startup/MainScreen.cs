using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// The main scene: the menu's context, and the way out of the game.
public static class MainScreen
{
    public static void Build()
    {
        new SceneObject("Menu").Add<MenuContextView>();
        var canvas = Canvas.Create("Main");
        canvas.Object.Add<WindowOverdrawHandler>();
        CairnPicture.Add(canvas.Rect);
        var quit = canvas.Rect.AddButton<QuitAppButton>("Quit", "", Palette.Red, Icons.Cross);
        quit.Rect.Pin(At.UpperRight, -28, -28, 84, 84);
        ComeLater(quit.Object.Add<CanvasGroup>());
    }

    /// Fades the button in late: usually the next match begins at once, and a button that only flashes up confuses.
    private static void ComeLater(CanvasGroup button)
    {
        button.Alpha = 0;
        button.TweenAlpha(1, 0.2f).Delay(1);
    }
}
