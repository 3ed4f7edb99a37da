/*
 * Checks in what order a Dispatcher calls its listeners, and what happens when they leave, join or
 * fail during a Send. The listeners write their names to one list, which the tests then check. The
 * test runner makes a new instance for each test, so dispatcher and list start empty.
 */
namespace Cairnfall.Engine.Tests;

public class DispatcherTest
{
    private readonly Dispatcher<SimEvent> events = new();
    private readonly List<string> heard = [];

    [Fact]
    public void Who_listens_to_all_hears_first_and_the_own_class_last()
    {
        events.Subscribe<EventWandererFell>("own", _ => heard.Add("own"));
        events.Subscribe<EventAboutSomeone>("someone", _ => heard.Add("someone"));
        events.Subscribe<SimEvent>("all", _ => heard.Add("all"));
        events.Subscribe<SimEvent>("all too", _ => heard.Add("all too"));

        // The first event reaches all four. The second is neither an EventWandererFell nor an
        // EventAboutSomeone, so only the two SimEvent listeners hear it, in the order they
        // subscribed.
        events.Send(new EventWandererFell());
        events.Send(new EventNightFell());

        Assert.Equal(["all", "all too", "someone", "own", "all", "all too"], heard);
    }

    [Fact]
    public void Listeners_come_and_go_while_one_is_told_and_a_failing_one_stops_nobody()
    {
        using var log = new LogLines();
        events.Subscribe<EventNightFell>("owl", _ =>
        {
            heard.Add("owl");
            events.Unsubscribe<EventNightFell>("owl");
            events.Unsubscribe("hen");
            events.Subscribe<EventNightFell>("fox", _ => heard.Add("fox"));
        });
        events.Subscribe<EventNightFell>("hen", _ => heard.Add("hen"));
        events.Subscribe<EventNightFell>("cat", _ => throw new InvalidOperationException("hiss"));
        events.Subscribe<EventNightFell>("bat", _ => heard.Add("bat"));

        // In the first Send hen is skipped though its turn was still to come, and fox has to wait
        // for the second. cat throws both times, hence two log lines.
        events.Send(new EventNightFell());
        events.Send(new EventNightFell());

        Assert.Equal(["owl", "bat", "bat", "fox"], heard);
        Assert.All(log.Errors, line => Assert.StartsWith("cat failed at EventNightFell: System.InvalidOperationException: hiss", line));
        Assert.Equal(2, log.Errors.Count());
    }

    [Fact]
    public void Who_is_gone_hears_nothing()
    {
        events.IsGone = listener => listener is "ghost";
        events.Subscribe<EventNightFell>("ghost", _ => heard.Add("ghost"));
        events.Send(new EventNightFell());
        events.UnsubscribeGone();
        // With IsGone false again, silence proves that UnsubscribeGone removed the ghost, not just
        // that Send skipped it.
        events.IsGone = _ => false;
        events.Send(new EventNightFell());
        Assert.Empty(heard);
    }
}
