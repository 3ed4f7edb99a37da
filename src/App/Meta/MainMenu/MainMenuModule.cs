using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;

namespace Cairnfall.App.Meta;

/// The menu is there again: its music, and everybody who waits for it.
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
