using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// The home screen, below all windows.
public static class MainMenu
{
    /// The scope lies on the menu's root, so that the focus also reaches the top bar.
    public static void Create(SceneObject menu)
    {
        var focus = menu.Add<FocusScope>();
        var canvas = Canvas.Create("Main", MenuLayers.MainMenu, menu);
        canvas.Object.Add<WindowOverdrawHandler>();
        canvas.Rect.AddRect("Sky").Object.Add<EveningHills>();
        var page = canvas.Rect.AddPage();
        var quit = page.AddButton<QuitAppButton>("Quit", "", Palette.Red, Icons.Cross);
        quit.Rect.PinCenter(At.UpperLeft, MenuLayout.Margin + 48, -64, 96, 84);
        var play = focus.First = page.AddMainButton<ShowMapButton>("Play", "Play");
        play.Rect.AddBadge(new MapButtonCounterView());
    }
}
