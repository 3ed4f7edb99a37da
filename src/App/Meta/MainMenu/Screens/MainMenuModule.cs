using Cairnfall.App.Match;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// Wires the home screen, starts the menu's music and announces that the menu has loaded.
public sealed class MainMenuModule : ContextModule
{
    public override void BindActors()
    {
        BindViewToMediator<MenuHeroRenderView, MenuHeroRenderMediator>();
        BindViewToMediator<SettingsButton, SettingsButtonMediator>();
    }

    /// Back from a match, the rating comes first: the rewards are bound to the same signal by MapModule, which is added later.
    public override void BindCommands()
    {
        BindSignalToCommand<QuittingGameCompletedSignal, TryShowRaterPopUpCommand>();
    }

    public override void Initialize()
    {
        GetInstance<PlayMenuMusicSignal>().Dispatch();
        GetInstance<MainMenuContextLoadedSignal>().Dispatch();
    }
}
