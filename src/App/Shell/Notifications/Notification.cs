namespace Cairnfall.App.Shell;

/// <summary>The words of a notification. The id is below 100, because it is packed into the notification's id.</summary>
public sealed record NotificationData(int Id, string Title, string Body)
{
    public string Subtitle { get; init; } = "";
    public string SmallIcon { get; init; } = "";
    public string LargeIcon { get; init; } = "";

    /// <summary>Comes back when the notification opens the application.</summary>
    public string Intent { get; init; } = "";
}

public enum DeliveryTimeUnit { Seconds, Minutes, Hours, Days }

/// <summary>How long from now a notification is delivered.</summary>
public readonly record struct NotificationTime(float DeliveryTime, DeliveryTimeUnit Unit)
{
    /// <summary>On the device's clock.</summary>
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

/// <summary>Packs the text's id and the delivery time into one number.</summary>
public static class NotificationUtils
{
    internal const int TextIds = 100;

    public static int CreateNotificationID(int textId, int time) => textId + time * TextIds;
}
