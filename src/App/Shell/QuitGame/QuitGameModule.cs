namespace Cairnfall.App.Shell;

/// The example to copy: a module, its signal and command, a window, and buttons with their mediators, in one folder.
/// To add a screen: copy the folder, rename, and put the module into the list of its context (Startup/Contexts).
public sealed class QuitGameModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<ShowQuitGameWindowSignal>().Shared();
        BindViewToMediator<TryQuitGameButton, TryQuitGameButtonMediator>();
        BindViewToMediator<CloseAppButton, CloseAppButtonMediator>();
    }

    public override void BindCommands() => BindSignalToCommand<ShowQuitGameWindowSignal, ShowQuitGameWindowCommand>();
}
