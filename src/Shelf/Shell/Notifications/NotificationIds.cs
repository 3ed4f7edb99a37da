using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>Takes a notification's id apart again.</summary>
public static class NotificationIds
{
    extension(NotificationUtils)
    {
        public static int GetNotificationTime(int id) => id / NotificationUtils.TextIds;
        public static int GetNotificationTextID(int id) => id % NotificationUtils.TextIds;
    }
}
