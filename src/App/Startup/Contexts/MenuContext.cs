using Cairnfall.App.Meta;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Startup;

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
