/*
 * Follows one timer through start, fast-forward, end and stop by setting the frame's simulation
 * time by hand.
 */
namespace Cairnfall.Sim.Tests;

public class TimerTest
{
    [Fact]
    public void A_timer_is_over_from_the_first_moment_after_its_end()
    {
        using var frame = SmallMatch.Start(new RuntimeConfig());
        ref var time = ref frame.Global.simulationTime;
        var timer = default(Timer);
        Assert.True(timer.NotStartedOrCompleted(frame));

        time = 2;
        // Started at 2 for 4 seconds, the timer would end at 6, and the fast-forward brings that
        // to 5. At exactly 5 its progress is full but it is not yet completed.
        timer.SetAndStartTimer(frame, 4);
        timer.FastForward(1);
        time = 5;
        Assert.Equal((false, 1, 0), (timer.IsCountingCompleted(frame), (int)timer.GetProgress(frame), (int)timer.GetLeftTime(frame)));
        time += frame.DeltaTime;
        Assert.True(timer.IsCountingCompleted(frame));

        timer.StopTimer();
        timer.FastForward(9);
        // A stopped timer ignores the fast-forward but still counts as set up.
        Assert.Equal((false, 0, true), (timer.IsCountingCompleted(frame), (int)timer.GetProgress(frame), timer.IsSetup()));
    }
}
