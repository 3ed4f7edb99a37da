using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// <summary>What the game asks of a player by itself: a popup, a celebration, the button that a lesson frames.</summary>
internal sealed class Prompts(WindowModel windows, FocusModel focus, AsyncLoaderModel loader)
{
    /// <summary>True while there is nothing to press: a scene loads, or an advert runs.</summary>
    public bool IsBusy => SceneManagerHelper.IsSceneLoaded(SceneName.LoadingScene) || loader.IsLoadingLocked || !Show.Pointers.Enabled
        || Show.Devices.Captors.Count > 0;

    /// <summary>The framed button, or the way on in a celebration.</summary>
    public KelButton? Offered => focus.Pinned ?? (windows.GetTop() as Celebration)?.EnterButton;

    /// <summary>The button that leads on; null if the game asks for nothing.</summary>
    public KelButton? Button => Uppermost switch
    {
        (PopupWindow or RaterWindow or ReviveWindow) and var window => window.EnterButton,
        MapScreen { IsRewardsOnly: true } => Offered ?? Show.Scenes.Find<CloseMapRewardsScreenButton>(),
        _ => Offered,
    };

    /// <summary>A popup that tells of a failure lies over the windows that have opened after it.</summary>
    private Window? Uppermost
        => windows.GetAllWindows().LastOrDefault(static window => window is PopupWindow { Canvas.OverridesSorting: true })
            ?? windows.GetTop();

    /// <summary>The seconds that a watcher needs for the window around this button.</summary>
    public static float ReadingTime(KelButton button) => button is ReviveButton ? 0 : 0.9f;
}
