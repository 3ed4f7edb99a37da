/*
 * Lists windows as gallery pages and fills those that need a text, a hero or a countdown. Open is
 * given the type of the window and, where needed, a callback that sets it up; only the quit page
 * goes through a button press instead. The example texts and numbers are in the callbacks, so no
 * lost match, second account or failed loading is needed to see them.
 */
using Cairnfall.App.MatchUi;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Shelf;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.Gallery.MenuPage;

namespace Cairnfall.Gallery;

/// <summary>The windows that belong to no screen of the menu, each over the main menu. A new window gets a line here.</summary>
internal static class WindowPages
{
    public static readonly MenuPage[] All =
    [
        new("window-quit", Tier: 2, Press("Quit")),
        new("window-leave", Tier: 2, Open<QuitGameWindow>()),
        new("window-leave-match", Tier: 2, Open<QuitGameWindow>(LeaveMatchButton.AddTo)),
        new("window-rater", Tier: 2, Open<RaterWindow>()),
        new("window-error", Tier: 2, Open<UniversalPopupWindow>(window => window.Setup(new UniversalPopupSettings
        {
            Title = "Oops...",
            Message = "Something went wrong during loading.\nCheck your internet connection and try again.",
            ButtonText = "Restart",
        }))),
        new("window-account", Tier: 2, Open<TwoOptionsPopupWindow>(window => window.Setup(new TwoOptionsPopupSettings(
            new ButtonSettings("Create new"), new ButtonSettings("Restore") { ButtonColor = PopupButtonColor.Yellow })
        {
            Title = "Choose account",
            Message = "We have found another save linked to this account.\nWould you like to restore it?",
            CloseButtonEnabled = true,
        }))),
        new("window-loader", Tier: 2, Open<AsyncLoaderWindow>()),
        new("window-revive", Tier: 2, Open<ReviveWindow>(window =>
        {
            // The hero is looked up by id in the view configs, so the window needs no hero from a
            // running match.
            window.SetHero(HeroViewConfigs.Heroes().GetConfigById(HeroId.Hunter));
            window.ShowSeconds(4, 5);
        })),
        new("window-respawn", Tier: 2, Open<RespawnWindow>(window =>
        {
            window.SetHero(HeroViewConfigs.Heroes().GetConfigById(HeroId.Wizard));
            window.Initialize(15);
        })),
        new("window-report", Tier: 2, Open<BugReporterWindow>()),
        new("window-options", Tier: 2, Open<DevOptionsWindow>(FillWithExamples)),
    ];

    /// <summary>
    /// The toggles act on the running gallery, not just on this window: one scales the shared
    /// clock, the other sets the shared quality. A level above 0 counts as on, but switching on
    /// sets 2, so from level 1 an off and on ends at 2.
    /// </summary>
    private static void FillWithExamples(DevOptionsWindow window)
    {
        window.Buttons.CreateButton("Write a line", () => Show.Log.Warning("A line."));
        window.Buttons.CreateToggle("Half speed", isOn: false, isOn => Show.Clock.Scale = isOn ? 0.5 : 1);
        window.Buttons.CreateTab("Drawing");
        window.Buttons.CreateToggle("Shadows", Show.Quality.Level > 0, isOn => Show.Quality.Level = isOn ? 2 : 0);
    }
}
