using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A list that lives as long as the process. A notification that falls due becomes a line in the log.</summary>
public sealed class LocalNotificationService : INotificationService
{
    private readonly Dictionary<int, (Reminder Reminder, Tween Delivery)> scheduled = [];

    public event Action<Reminder>? Delivered;

    public Reminder? Opening { get; set; }
    public bool FailsInForeground { get; set; }

    public NotificationChannel? Channel { get; private set; }
    public IReadOnlyList<Reminder> Scheduled => [.. scheduled.Values.Select(entry => entry.Reminder)];

    public void RegisterChannel(NotificationChannel channel) => Channel = channel;

    public Reminder? TakeOpening()
    {
        var opening = Opening;
        Opening = null;
        return opening;
    }

    public void Schedule(Reminder reminder)
    {
        var id = reminder.Id ?? 0;
        Cancel(id);
        var seconds = (float)Math.Max(0, (reminder.DeliveryTime - DateTime.Now)?.TotalSeconds ?? 0);
        scheduled[id] = (reminder with { }, Reply.Later(() => Deliver(id, reminder), seconds));
    }

    public void Cancel(int id)
    {
        if (scheduled.Remove(id, out var entry))
            entry.Delivery.Kill();
    }

    public void CancelAll()
    {
        foreach (var id in scheduled.Keys.ToList())
            Cancel(id);
    }

    /// <summary>Log lines cannot be dismissed.</summary>
    public void DismissAll() { }

    public void EnterForeground()
    {
        if (FailsInForeground)
            throw new InvalidOperationException("The notification service is not available.");
    }

    public void EnterBackground() { }

    private void Deliver(int id, Reminder reminder)
    {
        scheduled.Remove(id);
        AppLog.Log($"[Notifications] {reminder.Title}: {reminder.Body}");
        Delivered?.Invoke(reminder);
    }
}
