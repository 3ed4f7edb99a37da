using Cairnfall.App.Meta.Screens;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>The main scene: the menu's context, and below it everything that is no window.</summary>
public static class MainScreen
{
    public static void Build()
    {
        var menu = new SceneObject("Menu");
        menu.Add<MenuContextView>();
        ChestsModule.CreateFactories(menu);
        ShopModule.CreateFactories(menu);
        MainMenu.Create(menu);
        QuestDrawerView.Create(menu);
        TopBar.Create(menu);
    }
}
