using Cairnfall.Stage;

namespace Cairnfall.App;

/// The main scene: the menu's context, and the way out of the game.
public static class MainScreen
{
    public static void Build()
    {
        new SceneObject("Menu").Add<MenuContextView>();
        var canvas = Canvas.Create("Main");
        canvas.Object.Add<WindowOverdrawHandler>();
        canvas.Rect.AddPanel("Sky", new PanelLook(Color.Hex(0x3A2F7A), Color.Hex(0x8C4F86)) { Radius = 0 });
        canvas.Rect.AddButton<QuitAppButton>("Quit", "", Palette.Red, Icons.Cross).Rect.Pin(At.UpperRight, -28, -28, 84, 84);
    }
}
