namespace Cairnfall.App.Shell;

/// The words of a notification. The id is below 100, because it is packed into the notification's id.
public sealed record NotificationData(int Id, string Title, string Body)
{
    public string Subtitle { get; init; } = "";
    public string SmallIcon { get; init; } = "";
    public string LargeIcon { get; init; } = "";

    /// Comes back when the notification opens the application.
    public string Intent { get; init; } = "";
}

public enum DeliveryTimeUnit { Seconds, Minutes, Hours, Days }

/// How long from now a notification is delivered.
public readonly record struct NotificationTime(float DeliveryTime, DeliveryTimeUnit Unit)
{
    /// On the device's clock.
    public DateTime DeliveryDate => DateTime.Now + DeliveryTime * Unit switch
    {
        DeliveryTimeUnit.Seconds => TimeSpan.FromSeconds(1),
        DeliveryTimeUnit.Minutes => TimeSpan.FromMinutes(1),
        DeliveryTimeUnit.Hours => TimeSpan.FromHours(1),
        DeliveryTimeUnit.Days => TimeSpan.FromDays(1),
        _ => throw new ArgumentOutOfRangeException(nameof(Unit)),
    };
}

public sealed record Notification(NotificationData Data, NotificationTime Time)
{
    public int Id => NotificationUtils.CreateNotificationID(Data.Id, (int)Time.DeliveryTime);
}

/// Packs the text's id and the delivery time into one number.
public static class NotificationUtils
{
    internal const int TextIds = 100;

    public static int CreateNotificationID(int textId, int time) => textId + time * TextIds;
}
