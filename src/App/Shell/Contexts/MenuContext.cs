namespace Cairnfall.App;

/// There while the main scene is.
public sealed class MenuContext : KelContext<EmptyContextInitializer>
{
    protected override void AddModules()
    {
        Add<QuitAppModule>();
        Add<MainMenuModule>();
    }
}

public sealed class MenuContextView : KelContextView<MenuContext>;
