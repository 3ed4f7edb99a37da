using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;

namespace Cairnfall.App.Meta;

/// Starts the menu's music and announces that the menu has loaded.
public sealed class MainMenuModule : ContextModule
{
    public override void BindCommands()
    {
        BindSignalToCommand<GameLoadingCompletedSignal, StartNextMatchCommand>();
        BindSignalToCommand<QuittingGameCompletedSignal, StartNextMatchCommand>();
    }

    public override void Initialize()
    {
        GetInstance<PlayMenuMusicSignal>().Dispatch();
        GetInstance<MainMenuContextLoadedSignal>().Dispatch();
    }
}
