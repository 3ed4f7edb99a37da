/*
 * Keeps track of whether the server can be reached and tells the player when it cannot.
 * ConnectionMonitoringModel learns of changes from the window's focus and from
 * HandleDatabaseConnection, and SetStatus stores them and dispatches ConnectionStatusUpdateSignal.
 * The module binds that signal to ConnectionStatusChangedCommand, which shows the popup, and binds
 * the reload signal to the command that deactivates the monitor. After a reload, Activate has to
 * be called again before focus changes are watched.
 */
using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>True: connected.</summary>
public sealed class ConnectionStatusUpdateSignal : KelSignal<bool>;

/// <summary>Tests the connection when the player comes back from the background, and reloads after a long absence.</summary>
public sealed class ConnectionMonitoringModel(TutorialModel tutorialModel, ConnectionStatusUpdateSignal statusSignal,
    ReloadAppSignal reloadAppSignal) : IDisposable
{
    /// <summary>In seconds.</summary>
    private const float RELOAD_AFTER_TIME_IN_BACKGROUND = 300, RESET_CONNECTION_AFTER_TIME_IN_BACKGROUND = 5, DELEY_BEFORE_GO_OFFLINE = 2;

    private bool isConnected, activated;
    private double loseFocusTime;
    /// <summary>
    /// The pending report of a lost connection, kept so that it can be stopped.
    /// </summary>
    private Tween? goingOffline;

    /// <summary>Also true during a lesson, which nothing may interrupt.</summary>
    public bool IsConnected => isConnected || !tutorialModel.IsFirstTutorialCompleted || tutorialModel.IsCheckpointManagerRunning;

    /// <summary>
    /// Set by the command that shows the popup and cleared when it hides, so that repeated offline
    /// reports do not stack popups.
    /// </summary>
    public bool PopupShown { get; set; }

    /// <summary>
    /// Repeated calls do nothing, which keeps the focus handler from being subscribed twice.
    /// </summary>
    public void Activate()
    {
        if (activated)
            return;
        activated = true;
        AppLog.Log("Activate connection check.", LogTag.Database);
        Show.Life.FocusChanged += HandleFocusChanged;
        // Gives the first return of focus a starting point, should no loss of focus come before
        // it.
        loseFocusTime = Show.Clock.Real;
        isConnected = true;
    }

    public void Deactivate()
    {
        AppLog.Log("Deactivate connection check.", LogTag.Database);
        Dispose();
        activated = false;
        PopupShown = false;
    }

    public void Dispose()
    {
        Show.Life.FocusChanged -= HandleFocusChanged;
        // Otherwise the delayed report could still announce a lost connection after monitoring has
        // ended.
        goingOffline?.Kill();
    }

    /// <summary>For the database's own connection events. A short interruption is not reported.</summary>
    public void HandleDatabaseConnection(bool connected)
    {
        AppLog.Log($"Database connection status:{connected}", LogTag.Database);
        // Each event cancels the waiting report. Back after 1 second, the player hears of no
        // interruption; a second loss starts the 2 seconds anew.
        goingOffline?.Kill();
        if (connected)
            SetStatus(true);
        else
            goingOffline = Show.Tweens.After(DELEY_BEFORE_GO_OFFLINE, () => SetStatus(false), unscaled: true);
    }

    private void HandleFocusChanged(bool hasFocus)
    {
        if (!hasFocus)
        {
            AppLog.Log("Go to background.", LogTag.Database);
            loseFocusTime = Show.Clock.Real;
            return;
        }
        // An absence of 3 seconds does nothing, 60 seconds sends a request whose success or
        // failure sets the status, and 400 seconds reloads. Exactly 300 still only tests.
        var away = Show.Clock.Real - loseFocusTime;
        if (away > RELOAD_AFTER_TIME_IN_BACKGROUND)
            reloadAppSignal.Dispatch();
        else if (away > RESET_CONNECTION_AFTER_TIME_IN_BACKGROUND)
            new SyncTimeFunction().SendRequest(_ => SetStatus(true), _ => SetStatus(false));
        AppLog.Log($"Back from background. Time in background:{away}", LogTag.Database);
    }

    private void SetStatus(bool connected)
    {
        isConnected = connected;
        // Sends the property and not the argument, so a connection lost during a lesson is
        // announced as connected and brings up no popup.
        statusSignal.Dispatch(IsConnected);
        AppLog.Log($"Update connection status:{connected}", LogTag.Database);
    }
}

/// <summary>Tells the player of a lost connection, but not during a match.</summary>
public sealed class ConnectionStatusChangedCommand(ConnectionMonitoringModel monitor, UniversalPopupModel universalPopupModel,
    ReloadAppSignal reloadAppSignal, InjectionBinder injectionBinder) : KelCommand
{
    public override void Execute()
    {
        // The signal is dispatched for good news too, so the state is asked of the monitor here.
        if (monitor.IsConnected || Game.DoesGameExist(injectionBinder) || monitor.PopupShown)
            return;
        monitor.PopupShown = true;
        universalPopupModel.ShowUniversalPopup(new UniversalPopupSettings
        {
            Title = "Oops...",
            Message = "Lost connection to the server.\nCheck your internet and try again.",
            ButtonText = "Try Again",
            ClickAction = reloadAppSignal.Dispatch,
            HideAction = () => monitor.PopupShown = false,
            SortingOrder = UniversalPopupSettings.FailureOrder + 1,
            HidePopupDelay = 2,
        });
    }
}

public sealed class DeactivateConnectionCheckCommand(ConnectionMonitoringModel monitor) : KelCommand
{
    public override void Execute() => monitor.Deactivate();
}

public sealed class ConnectionMonitoringModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<ConnectionMonitoringModel>().Shared();
        injectionBinder.Bind<ConnectionStatusUpdateSignal>().Shared();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<ConnectionStatusUpdateSignal, ConnectionStatusChangedCommand>();
        // A reload started anywhere, by the popup's button or by a long absence, stops the
        // monitoring and clears PopupShown.
        BindSignalToCommand<ReloadAppSignal, DeactivateConnectionCheckCommand>();
    }
}
