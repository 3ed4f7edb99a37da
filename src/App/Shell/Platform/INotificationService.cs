namespace Cairnfall.App.Shell;

<<<<<<< HEAD
/// A notification as the platform takes it.
public interface INotificationData
{
    int? Id { get; set; }
    string Title { get; }
    string Body { get; }
    string Subtitle { get; }
    string Group { get; }
    int? BadgeNumber { get; set; }
=======
/// A notification that the system shows while the game is in the background.
public sealed record Reminder(int Id, string Title, string Body, DateTime DeliveryTime);
>>>>>>> main

    /// Local time; null delivers it at once.
    DateTime? DeliveryTime { get; }

    /// It has been handed to the platform.
    bool Scheduled { get; }

    string SmallIcon { get; }
    string LargeIcon { get; }

    /// Comes back when the notification opens the application.
    string Intent { get; }
}

public sealed record Reminder(string Title, string Body, DateTime? DeliveryTime) : INotificationData
{
    public int? Id { get; set; }
    public string Subtitle { get; init; } = "";
    public string Group { get; init; } = "";
    public int? BadgeNumber { get; set; }
    public bool Scheduled { get; internal set; }
    public string SmallIcon { get; init; } = "";
    public string LargeIcon { get; init; } = "";
    public string Intent { get; init; } = "";
}

public enum NotificationStyle { None = 0, NoSound = 2, Default = 3, Popup = 4 }

public enum PrivacyMode { Secret = -1, Private = 0, Public = 1 }

public sealed record NotificationChannel(string Id, string Name, string Description)
{
    public NotificationStyle Style { get; init; } = NotificationStyle.Popup;
    public PrivacyMode Privacy { get; init; } = PrivacyMode.Public;
    public bool ShowsBadge { get; init; } = true;
    public bool Vibrates { get; init; } = true;
    public bool ShowsLights { get; init; }
    public bool IsHighPriority { get; init; }
}

/// The platform's local notifications.
public interface INotificationService
{
<<<<<<< HEAD
    /// A notification fell due while the application runs.
    event Action<Reminder>? Delivered;

    void RegisterChannel(NotificationChannel channel);

    /// The notification that opened the application, if one did. It is reported once.
    Reminder? TakeOpening();

    /// Replaces a scheduled one with the same id.
=======
    /// The reminder that opened the application, if any. A second call returns null.
    Reminder? TakeOpening();

    /// Replaces a reminder with the same id.
>>>>>>> main
    void Schedule(Reminder reminder);

    void Cancel(int id);
    void CancelAll();

    /// Removes those that are already displayed.
    void DismissAll();

    void EnterForeground();
    void EnterBackground();
}
<<<<<<< HEAD
=======

/// The local stand-in for notifications: a list in memory. A reminder that falls due in the background is logged.
public sealed class LocalNotificationService : INotificationService
{
    private readonly Dictionary<int, Reminder> scheduled = [];

    public Reminder? Opening { get; set; }
    public bool FailsInForeground { get; set; }
    public IReadOnlyCollection<Reminder> Scheduled => scheduled.Values;

    public Reminder? TakeOpening()
    {
        var opening = Opening;
        Opening = null;
        return opening;
    }

    public void Schedule(Reminder reminder)
    {
        scheduled[reminder.Id] = reminder;
        var seconds = (float)Math.Max(0, (reminder.DeliveryTime - DateTime.Now).TotalSeconds);
        Reply.Later(() => Deliver(reminder), seconds);
    }

    public void CancelAll() => scheduled.Clear();

    public void EnterForeground()
    {
        if (FailsInForeground)
            throw new InvalidOperationException("No notifications here.");
        CancelAll();
    }

    public void EnterBackground() { }

    private void Deliver(Reminder reminder)
    {
        if (scheduled.GetValueOrDefault(reminder.Id) != reminder)
            return;
        scheduled.Remove(reminder.Id);
        AppLog.Log($"[Notifications] {reminder.Title}: {reminder.Body}");
    }
}
>>>>>>> main
