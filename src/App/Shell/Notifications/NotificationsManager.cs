using System.Globalization;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

[Flags]
public enum OperatingMode
{
    NoQueue = 0,

    /// <summary>Notifications reach the platform only when the application goes to the background.</summary>
    Queue = 1,

    ClearOnForegrounding = 2,

    /// <summary>Those marked Reschedule come back after the clearing.</summary>
    RescheduleAfterClearing = 4,

    QueueAndClear = Queue | ClearOnForegrounding,
    QueueClearAndReschedule = QueueAndClear | RescheduleAfterClearing,
}

public sealed record PendingNotification(Reminder Notification)
{
    public bool Reschedule { get; set; }
}

/// <summary>Decides when the platform gets the pending notifications and when it loses them again.</summary>
public sealed class NotificationsManager(INotificationService platform, OperatingMode mode, bool autoBadging)
{
    /// <summary>A queued notification that is due sooner is dropped.</summary>
    private static readonly TimeSpan MinimumNotificationTime = TimeSpan.FromSeconds(2);

    private bool inForeground = true;

    public List<PendingNotification> PendingNotifications { get; } = [];
    public bool Initialized { get; private set; }

    public void Initialize(NotificationChannel channel)
    {
        if (Initialized)
            throw new InvalidOperationException("NotificationsManager already initialized.");
        Initialized = true;
        platform.RegisterChannel(channel);
        platform.Delivered += delivered => Forget(delivered.Id);
        EnterForeground();
        Show.Routines.StartGlobal(DropOverdue());
    }

    public PendingNotification ScheduleNotification(Reminder notification)
    {
        if (!Initialized)
            throw new InvalidOperationException("Must call Initialize() first.");
        if (mode.HasFlag(OperatingMode.Queue) && notification.DeliveryTime is not null)
            notification.Id ??= DateTime.Now.ToString("yyMMddHHmmssffffff", CultureInfo.InvariantCulture).GetHashCode() & int.MaxValue;
        else
            HandOver(notification);
        var pending = new PendingNotification(notification);
        PendingNotifications.Add(pending);
        return pending;
    }

    public void CancelNotification(int id)
    {
        platform.Cancel(id);
        Forget(id);
    }

    public void CancelAllNotifications()
    {
        platform.CancelAll();
        PendingNotifications.Clear();
    }

    public void HandleFocusChanged(bool hasFocus)
    {
        inForeground = hasFocus;
        if (hasFocus)
            EnterForeground();
        else
            EnterBackground();
    }

    private void EnterBackground()
    {
        platform.EnterBackground();
        var earliest = DateTime.Now + MinimumNotificationTime;
        PendingNotifications.RemoveAll(pending => !pending.Notification.Scheduled && pending.Notification.DeliveryTime < earliest);
        if (autoBadging && PendingNotifications.TrueForAll(pending => pending.Notification.BadgeNumber is null))
            NumberBadges();
        foreach (var notification in Waiting().Reverse())
            HandOver(notification);
        foreach (var pending in PendingNotifications.Where(pending => autoBadging && pending.Notification.DeliveryTime is not null))
            pending.Notification.BadgeNumber = null;
        PendingNotificationsFile.Write([.. PendingNotifications.Where(IsKept).Select(pending => pending.Notification)]);
    }

    private void EnterForeground()
    {
        try
        {
            PendingNotifications.Clear();
            platform.EnterForeground();
            var saved = PendingNotificationsFile.Read().Where(notification => notification.DeliveryTime > DateTime.Now).ToList();
            if (!mode.HasFlag(OperatingMode.ClearOnForegrounding))
            {
                PendingNotifications.AddRange(saved.Select(known => new PendingNotification(known with { Scheduled = true })));
                return;
            }
            platform.CancelAll();
            platform.DismissAll();
            if (mode.HasFlag(OperatingMode.RescheduleAfterClearing))
                saved.ForEach(notification => ScheduleNotification(notification).Reschedule = true);
        }
        catch (Exception exception)
        {
            AppLog.LogError($"[KelSDK] Notifications manager reported an exception that was handled: {exception}");
        }
    }

    /// <summary>Whether the notification goes into the file, so that the next EnterForeground finds it again.</summary>
    private bool IsKept(PendingNotification pending) => pending.Notification.DeliveryTime is not null
        && (!mode.HasFlag(OperatingMode.ClearOnForegrounding) || mode.HasFlag(OperatingMode.RescheduleAfterClearing) && pending.Reschedule);

    private IEnumerable<Reminder> Waiting()
        => PendingNotifications.Select(pending => pending.Notification).Where(notification => !notification.Scheduled);

    private void NumberBadges()
    {
        PendingNotifications.Sort((one, other) => Nullable.Compare(one.Notification.DeliveryTime, other.Notification.DeliveryTime));
        foreach (var (index, notification) in Waiting().Index())
            notification.BadgeNumber = index + 1;
    }

    private void HandOver(Reminder notification)
    {
        notification.Scheduled = true;
        platform.Schedule(notification);
    }

    private void Forget(int? id) => PendingNotifications.RemoveAll(pending => pending.Notification.Id == id);

    /// <summary>A queued notification whose time passes while the player is here is not needed any more.</summary>
    private IEnumerable<Wait> DropOverdue()
    {
        while (true)
        {
            if (inForeground && (mode & OperatingMode.Queue) != 0)
                PendingNotifications.RemoveAll(static pending => pending.Notification.DeliveryTime < DateTime.Now);
            yield return Wait.NextFrame;
        }
    }
}
