/*
 * Tests SimRunner, which turns elapsed time into ticks and reports to listeners through static
 * members. A runner moves when Advance is called with the time since the last picture. One match
 * can run at a time, so each test has to bring its match to an end before the next can start one.
 */
namespace Cairnfall.Engine.Tests;

public class SimRunnerTest
{
    private readonly List<string> log = [];

    [Fact]
    public void A_match_in_real_time_from_its_start_to_its_end()
    {
        // A subscription to the base type hears each kind of callback, so the log shows their
        // order across kinds.
        SimRunner.Callbacks.Subscribe<SimCallback>(this, callback => log.Add(callback switch
        {
            PollInput poll => $"poll {poll.Tick}",
            GameDestroyed => $"destroyed while {(SimRunner.Default == null ? "gone" : "there")}",
            _ => callback.GetType().Name,
        }));
        SimRunner.Events.Subscribe<EventNightFell>(this, night => log.Add($"night {night.Tick}"));
        try
        {
            var runner = SimRunner.Start(new Playground(new Rule(frame => frame.Events.NightFell())).Setup);
            Assert.Throws<InvalidOperationException>(() => SimRunner.Start(new Playground().Setup));

            runner.Advance(TimeSpan.FromMilliseconds(10));
            runner.Advance(TimeSpan.FromMilliseconds(40));
            // The 50 milliseconds so far make one tick of 33⅓ milliseconds and half of the next.
            Assert.Equal(Fixed.Half, runner.ShareOfTick);
            runner.Shutdown();
            runner.Shutdown();
            // A whole second passes, but after Shutdown it makes no ticks. The later calls on the
            // ended runner leave no trace in the log either.
            runner.Advance(TimeSpan.FromSeconds(1));
            Assert.Null(SimRunner.Default);
            runner.Shutdown();
            runner.Advance(TimeSpan.FromSeconds(1));

            Assert.Equal(
                ["GameStarted", "GameViewUpdated", "poll 1", "night 1", "GameViewUpdated", "destroyed while there"],
                log);
        }
        finally
        {
            // These lists of listeners are static and outlive the test object.
            SimRunner.Callbacks.Unsubscribe(this);
            SimRunner.Events.Unsubscribe(this);
        }
    }

    /// <summary>After a stall of five seconds, a solo match drops the lost ticks; a shared one catches up.</summary>
    [Theory]
    [InlineData(false, 8, 9)]
    [InlineData(true, 64, 150)]
    public void A_long_picture_makes_a_limited_number_of_ticks(bool isShared, int ticksAtOnce, int ticksInTheEnd)
    {
        // Five seconds are 150 ticks. The solo match makes 8 and drops the rest, so it takes
        // another 34 milliseconds to reach 9. The shared one makes 64 at once and gets to 150 in
        // later calls without any new time, as 64 + 64 + 22.
        var runner = SimRunner.Start(new Playground().Setup with { Exchange = new Exchange { IsShared = isShared } });
        runner.Advance(TimeSpan.FromSeconds(5));
        Assert.Equal(ticksAtOnce, runner.Game.PredictedFrame.Number);
        for (var i = 0; i < 3; i++)
            runner.Advance(TimeSpan.Zero);
        runner.Advance(TimeSpan.FromMilliseconds(isShared ? 0 : 34));
        Assert.Equal(ticksInTheEnd, runner.Game.PredictedFrame.Number);
        runner.Shutdown();
        runner.Advance(TimeSpan.Zero);
    }

    [Fact]
    public void A_match_that_outgrows_its_frame_ends_and_says_why()
    {
        using var lines = new LogLines();
        var runner = SimRunner.Start(new Playground(new Rule(Multiply)).Setup);
        for (var i = 0; i < 3 && SimRunner.Default != null; i++)
            runner.Advance(TimeSpan.FromMilliseconds(34));
        Assert.Null(SimRunner.Default);
        // An ordinary exception in a rule is logged and the match goes on, but a full frame ends
        // it in the same tick.
        Assert.Equal("The match ends in tick 1. The frame is full: more than 2048 entities.", Assert.Single(lines.Errors));

        static void Multiply(Frame frame)
        {
            // The loop has no exit of its own. It ends when Create throws.
            while (true)
                frame.Create();
        }
    }
}
