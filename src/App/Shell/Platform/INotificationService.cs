namespace Cairnfall.App.Shell;

/// <summary>A notification as the platform takes it.</summary>
public interface INotificationData
{
    int? Id { get; set; }
    string Title { get; }
    string Body { get; }
    string Subtitle { get; }
    string Group { get; }
    int? BadgeNumber { get; set; }

    /// <summary>Local time; null delivers it at once.</summary>
    DateTime? DeliveryTime { get; }

    /// <summary>It has been handed to the platform.</summary>
    bool Scheduled { get; }

    string SmallIcon { get; }
    string LargeIcon { get; }

    /// <summary>Comes back when the notification opens the application.</summary>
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

/// <summary>The platform's local notifications.</summary>
public interface INotificationService
{
    /// <summary>A notification fell due while the application runs.</summary>
    event Action<Reminder>? Delivered;

    void RegisterChannel(NotificationChannel channel);

    /// <summary>The notification that opened the application, if one did. It is reported once.</summary>
    Reminder? TakeOpening();

    /// <summary>Replaces a scheduled one with the same id.</summary>
    void Schedule(Reminder reminder);

    void Cancel(int id);
    void CancelAll();

    /// <summary>Removes those that are already displayed.</summary>
    void DismissAll();

    void EnterForeground();
    void EnterBackground();
}
