namespace Cairnfall.App.Shell;

/// A notification as the platform takes it.
public interface INotificationData
{
    int? Id { get; set; }
    string Title { get; }
    string Body { get; }
    string Subtitle { get; }
    string Group { get; }
    int? BadgeNumber { get; set; }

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
    /// A notification fell due while the application runs.
    event Action<Reminder>? Delivered;

    void RegisterChannel(NotificationChannel channel);

    /// The notification that opened the application, if one did. It is reported once.
    Reminder? TakeOpening();

    /// Replaces a scheduled one with the same id.
    void Schedule(Reminder reminder);

    void Cancel(int id);
    void CancelAll();

    /// Removes those that are already displayed.
    void DismissAll();

    void EnterForeground();
    void EnterBackground();
}
