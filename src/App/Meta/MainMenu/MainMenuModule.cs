using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Starts the menu's music and announces that the menu has loaded.
public sealed class MainMenuModule : ContextModule
{
    public override void Initialize()
    {
        GetInstance<PlayMenuMusicSignal>().Dispatch();
        GetInstance<MainMenuContextLoadedSignal>().Dispatch();
    }
}
