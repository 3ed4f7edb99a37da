using Cairnfall.App.Save;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Services;

public sealed class ReminderTests
{
    private static LocalNotificationService Platform => Records.StandIn<INotificationService, LocalNotificationService>();

    /// <summary>Minutes from now, earliest first.</summary>
    private static IEnumerable<int> Due
        => Platform.Scheduled.Select(reminder => (int)Math.Round((reminder.DeliveryTime!.Value - DateTime.Now).TotalMinutes)).Order();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_schedules_one_reminder_of_each_and_coming_back_clears_them(bool quits)
    {
        using var visit = Start();
        Visit.Get<QuestNotificationsConfig>().minTimeToNotification = 48 * 3600;
        if (quits)
            Show.Life.Quit();
        else
            Show.Life.SetFocus(false);
        visit.Wait(0.05);

        Assert.Equal([24 * 60, 48 * 60, 72 * 60], Due);
        var quests = Platform.Scheduled.Single(reminder => reminder.Title == "New quests");
        Assert.Equal((2, 48 * 3600), (quests.BadgeNumber, NotificationUtils.GetNotificationTime(quests.Id!.Value)));
        Assert.Equal([0, 0, 0, 0, 0], Show.Files.Read(PendingNotificationsFile.FileName));
        Show.Life.SetFocus(true);
        Assert.Empty(Due);
    }

    [Fact]
    public void Nothing_is_scheduled_that_is_switched_off_or_due_at_once()
    {
        using var visit = Start();
        Visit.Get<DailyNotificationsConfig>().enabledNotificationsIDs = [99];
        Visit.Get<QuestNotificationsConfig>().enabledNotificationsIDs = [];
        Show.Life.SetFocus(false);
        Assert.Empty(Due);

        Show.Life.SetFocus(true);
        Visit.Get<DailyNotificationsConfig>().enabledNotificationsIDs = [1];
        Visit.Get<DailyNotificationsConfig>().scheduleDays = [0, 2];
        Show.Life.SetFocus(false);
        Assert.Equal([48 * 60], Due);

        Show.Life.SetFocus(true);
        Visit.Get<LocalPlayerSaveModel>().NotificationsEnabled = false;
        Show.Life.SetFocus(false);
        Assert.Empty(Due);
    }

    [Fact]
    public void A_service_that_fails_keeps_its_reminders_and_stops_nothing()
    {
        using var visit = Start("--fail", "notifications");
        Assert.True(SceneManagerHelper.IsSceneActive(SceneName.MainScene));
        Show.Life.SetFocus(false);
        Platform.Opening = Platform.Scheduled[0];
        Show.Life.SetFocus(true);

        Assert.Equal(3, Due.Count());
        Assert.All(visit.Errors, error => Assert.StartsWith("[KelSDK] Notifications manager reported", error));
        Assert.Equal($"notificationID={Platform.Scheduled[0].Id}", visit.Events("NotificationClicked").Single().Describe());
    }

    [Fact]
    public void A_reminder_that_is_to_be_rescheduled_comes_back_from_the_file_and_is_delivered_once()
    {
        using var show = new Show();
        var log = Records.Log();
        var platform = new LocalNotificationService();
        var manager = new NotificationsManager(platform, OperatingMode.QueueClearAndReschedule, autoBadging: true);
        manager.Initialize(new NotificationChannel("id", "name", ""));
        manager.ScheduleNotification(new Reminder("Kept", "Grüße", DateTime.Now.AddSeconds(30)) { Id = 1 }).Reschedule = true;
        manager.ScheduleNotification(new Reminder("Cleared", "", DateTime.Now.AddSeconds(30)) { Id = 2 });
        foreach (var hasFocus in new[] { false, true, false })
            manager.HandleFocusChanged(hasFocus);
        for (var i = 0; i < 400; i++)
            show.Frame(0.1);
        Assert.Equal(["[Notifications] Kept: Grüße"], log);
    }

    private static Visit Start(params string[] options)
    {
        var visit = new Visit(options);
        Show.Life.SetFocus(true);
        visit.Wait(2);
        return visit;
    }
}
