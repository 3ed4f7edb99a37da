using Cairnfall.App.Match;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Wires the home screen, starts the menu's music and announces that the menu has loaded.</summary>
public sealed class MainMenuModule : ContextModule
{
    public override void BindActors()
    {
        BindViewToMediator<MenuHeroRenderView, MenuHeroRenderMediator>();
        BindViewToMediator<SettingsButton, SettingsButtonMediator>();
    }

    /// <summary>Back from a match, the rating comes first: MapModule, which is added later, binds the rewards to the same signal.</summary>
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
