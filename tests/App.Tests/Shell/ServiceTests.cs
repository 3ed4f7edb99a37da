using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

/// The stand-ins for outside services answer once, and never before the call has returned.
public sealed class ServiceTests
{
    private readonly List<string> told = [];

    [Theory]
    [InlineData(false, false, "Loaded Displayed Rewarded Hidden")]
    [InlineData(true, false, "Loaded Displayed Hidden")]
    [InlineData(false, true, "Loaded DisplayFailed")]
    public void An_advert_is_watched_closed_early_or_fails_also_in_a_pause(bool closes, bool fails, string expected)
    {
        using var visit = new Visit(fails ? ["--fail", "advert"] : []);
        visit.Wait(2);
        Show.Clock.Scale = 0;
        var adverts = Visit.Get<IAdvertService>();
        adverts.Told += (_, news) => told.Add($"{news}");
        adverts.Load("rewarded");
        Assert.False(adverts.IsReady("rewarded"));
        visit.Wait(0.2);
        Assert.True(adverts.IsReady("rewarded"));
        adverts.Show("rewarded", "ReviveHero");
        Assert.Equal(["Loaded"], told);
        visit.Wait(0.2);
        if (closes)
            visit.Click("Close");
        visit.Wait(4);
        Assert.Equal(expected, string.Join(' ', told));
        Assert.DoesNotContain(Show.Scenes.FindAll<Canvas>(), canvas => canvas.Object.Name == "Stand-in");
    }

    [Fact]
    public void A_purchase_that_was_never_confirmed_comes_again_with_the_next_start()
    {
        var disk = new MemoryDisk();
        using (var visit = new Visit(disk))
        {
            visit.Wait(2);
            var store = OpenStore();
            store.Buy("gems.early");
            visit.Wait(0.3);
            store.Buy("gems.small");
            visit.Wait(0.3);
            visit.Click("Cancel");
            store.Buy("gems.large");
            visit.Wait(0.3);
            visit.Click("Buy");
            visit.Wait(0.3);
            Assert.Equal(["gems.early -", "gems.small -", "gems.large bought"], told);
        }
        told.Clear();
        using (var visit = new Visit(disk))
        {
            visit.Wait(2);
            OpenStore();
            visit.Wait(0.3);
            Assert.Equal(["gems.large bought"], told);
        }

        IStore OpenStore()
        {
            var store = Visit.Get<IStore>();
            store.Sold += outcome => told.Add($"{outcome.Product} {(outcome.Transaction is null ? "-" : "bought")}");
            store.Start(["gems.small", "gems.large"], [], _ => { });
            return store;
        }
    }

    [Fact]
    public void A_server_that_is_late_answers_once_and_one_that_was_forgotten_never()
    {
        using var show = new Show();
        var server = new LocalServerFunctions { Delay = 7 };
        server.Send("https://functions/getServerTime", null, new Dictionary<string, string>(), 5, answer => told.Add(answer.Error));
        server.Send("https://functions/getServerTime", null, new Dictionary<string, string>(), 5, _ => told.Add("wrong"))();
        server.Delay = 0;
        server.Send("https://functions/getServerTime", null, new Dictionary<string, string>(), 5, answer => told.Add(answer.Body[..13]));
        for (var i = 0; i < 100; i++)
            show.Frame(0.1);
        Assert.Equal(["{\"dateTime\":\"", "Request timeout"], told);
    }

    [Fact]
    public void A_reminder_is_replaced_by_its_like_and_gone_when_the_player_is_back()
    {
        using var show = new Show();
        AppLog.OnNewLog += (line, _, _) => told.Add(line);
        var notifications = new LocalNotificationService();
        notifications.Schedule(new Reminder(1, "Cairnfall", "first", DateTime.Now.AddSeconds(1)));
        notifications.Schedule(new Reminder(1, "Cairnfall", "second", DateTime.Now.AddSeconds(1)));
        notifications.Schedule(new Reminder(2, "New quests", "late", DateTime.Now.AddSeconds(9)));
        for (var i = 0; i < 20; i++)
            show.Frame(0.1);
        notifications.EnterForeground();
        for (var i = 0; i < 100; i++)
            show.Frame(0.1);
        Assert.Equal(["[Notifications] Cairnfall: second"], told);
    }
}
