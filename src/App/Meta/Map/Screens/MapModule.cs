using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// The map with its islands, the play button, and the buttons of the game modes.
public sealed class MapModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<CoopEnableModel>();
        injectionBinder.Bind<GameModeClickedSignal>();
        injectionBinder.Bind<IslandFactory>();
        injectionBinder.Bind<GameModeButtonFactory>();
        BindViewToMediator<MapScreen, MapScreenMediator>();
        BindViewToMediator<IslandView, IslandMediator>();
        BindViewToMediator<PlayButton, PlayButtonMediator>();
        BindViewToMediator<CoopButton, CoopButtonMediator>();
        BindViewToMediator<MapButtonCounterView, MapButtonCounterMediator>();
        BindViewToMediator<GetTrophiesAnimation, GetTrophiesAnimationMediator>();
        BindViewToMediator<CoopCounterView, CoopCounterMediator>();
        BindViewToMediator<TrophyRoadView, TrophyRoadMediator>();
        BindViewToMediator<GameModeButtonView, GameModeButtonMediator>();
        BindViewToMediator<GameModePickerScreen, GameModePickerScreenMediator>();
        BindViewToMediator<GameModePickerButtonView, GameModePickerButtonMediator>();
        BindViewToMediator<GameModeButtonCounterView, GameModeButtonCounterMediator>();
        BindViewToMediator<GameModePickerButtonCounterView, GameModePickerButtonCounterMediator>();
        BindViewToMediator<ShowMapButton, ShowMapButtonMediator>();
        BindViewToMediator<CloseMapRewardsScreenButton, CloseMapRewardsScreenButtonMediator>();
        BindViewToMediator<MapFadeView, MapFadeMediator>();
    }

    public override void BindCommands() => BindSignalToCommand<GameModeClickedSignal, GameModeClickedCommand>();
}
