using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Binds the hero select screen, the hero's part of the main menu, and the three ways to the hero detail screen.</summary>
public sealed class SelectHeroModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.BindFromScenes<HeroSelectCardFactory>();
        injectionBinder.Bind<HeroCardClickedSignal>();
        injectionBinder.Bind<HeroRenderClickedSignal>();
        injectionBinder.Bind<MenuHeroItemHolderClickedSignal>();
        injectionBinder.Bind<HeroDetailsScreenInitialized>();
        BindViewToMediator<HeroSelectScreen, HeroSelectScreenMediator>();
        BindViewToMediator<HeroSelectCardButton, HeroSelectCardButtonMediator>();
        BindViewToMediator<HeroSelectCardCounterView, HeroSelectCardCounterMediator>();

        BindViewToMediator<ShowHeroesButton, ShowHeroesButtonMediator>();
        BindViewToMediator<HeroesCounterView, HeroesCounterMediator>();
        BindViewToMediator<ShowHeroDetailsButton, ShowHeroDetailsButtonMediator>();
        BindViewToMediator<CurrentHeroMenuInfoView, CurrentHeroMenuInfoMediator>();
        BindViewToMediator<MenuHeroItemHolderView, MenuHeroItemHolderMediator>();
        BindViewToMediator<MenuHeroItemHolderCounterView, MenuHeroItemHolderCounterMediator>();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<HeroCardClickedSignal, ShowHeroDetailScreenCommand>();
        BindSignalToCommand<HeroRenderClickedSignal, ShowHeroDetailScreenCommand>();
        BindSignalToCommand<MenuHeroItemHolderClickedSignal, ShowHeroDetailScreenCommand>();
    }
}
