using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Services;

/// Decides which reminders the player gets while away.
public sealed class LocalNotificationsImplementationModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<LocalNotificationImplementationModel>();

    public override void BindCommands()
    {
        BindSignalToCommand<CloudSaveLoadedSignal, EnableNotificationsCommand>();
        BindSignalToCommand<ApplicationFocusChangedSignal, ScheduleNotificationsOnFocusCommand>();
        BindSignalToCommand<ApplicationQuittingSignal, ScheduleNotificationsOnApplicationQuitCommand>();
        BindSignalToCommand<NotificationClickedSignal, LocalNotificationClickedAnalyticsCommand>();
    }

    public override void Initialize() => GetInstance<LocalNotificationImplementationModel>().Initialize();
}

/// Runs when the save is loaded. Before that the boot reads the device-only save again, and the flag would be lost.
public sealed class EnableNotificationsCommand : KelCommand
{
    [Inject] private readonly LocalNotificationImplementationModel model = null!;

    public override void Execute() => model.EnableNotifications();
}

public sealed class ScheduleNotificationsOnFocusCommand : KelCommand
{
    [Inject] private readonly bool hasFocus = false;
    [Inject] private readonly LocalNotificationImplementationModel model = null!;

    public override void Execute()
    {
        if (!hasFocus)
            model.TryQueueNotification();
    }
}

public sealed class ScheduleNotificationsOnApplicationQuitCommand : KelCommand
{
    [Inject] private readonly LocalNotificationImplementationModel model = null!;

    public override void Execute() => model.TryQueueNotification();
}

public sealed class LocalNotificationClickedAnalyticsCommand : KelCommand
{
    [Inject] private readonly INotificationData notification = null!;
    [Inject] private readonly IAnalyticsService analytics = null!;

    public override void Execute()
        => analytics.LogEvent(AnalyticsEvent.Create("NotificationClicked").Parameter("notificationID", notification.Id ?? -1));
}
