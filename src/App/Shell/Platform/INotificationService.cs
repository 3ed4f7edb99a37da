namespace Cairnfall.App.Shell;

/// A notification that the system shows while the game is in the background.
public sealed record Reminder(int Id, string Title, string Body, DateTime DeliveryTime);

public interface INotificationService
{
    /// The reminder that opened the application, if any. A second call returns null.
    Reminder? TakeOpening();

    /// Replaces a reminder with the same id.
    void Schedule(Reminder reminder);
    void CancelAll();

    void EnterForeground();
    void EnterBackground();
}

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
