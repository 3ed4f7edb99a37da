using Cairnfall.App.Save;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Save;

public sealed class ServerTimeTests : IDisposable
{
    private readonly Show show = new();

    public void Dispose() => show.Dispose();

    [Fact]
    public void It_goes_on_from_where_it_was_set_also_in_a_pause()
    {
        Show.Clock.Scale = 0;
        show.Frame(5);
        ServerTime.UpdateTime(new DateTime(2024, 2, 29, 23, 59, 59));
        show.Frame(1.5);
        Assert.Equal(new DateTime(2024, 3, 1, 0, 0, 0, 500), ServerTime.Now);
        Assert.Equal(ServerTime.Now, ServerTime.FromTimestamp(ServerTime.Timestamp));
        Assert.Equal(0, ServerTime.ToTimestamp(new DateTime(1970, 1, 1)));
    }

    /// <summary>A process that was suspended counts that time in its next frame, while the device's clock has it at once.</summary>
    [Theory]
    [InlineData(9 * 3600, 0, 9 * 3600)]
    [InlineData(9 * 3600, 9 * 3600, 9 * 3600)]
    [InlineData(-3600, 0, -3600)]
    [InlineData(30, 0, 0)]
    public void A_sleep_a_stop_and_a_clock_that_is_set_count_once_and_a_correction_does_not(int ahead, int stopped, int passed)
    {
        var began = new DateTime(2027, 3, 10);
        Show.Device.Calendar = () => began.AddSeconds(Show.Clock.Real);
        ServerTime.UpdateTime(Show.Device.Now);
        Show.Routines.StartGlobal(ServerTime.FollowDevice());
        // Each round begins at another moment between two checks of the device's clock.
        for (var phase = 0; phase < 12; phase++)
        {
            var before = ServerTime.Now;
            began = began.AddSeconds(ahead);
            show.Frame(0.1);
            began = began.AddSeconds(-stopped);
            show.Frame(stopped + 0.1);
            Assert.True((ServerTime.Now - before).TotalSeconds <= Math.Max(passed, 0) + 0.3, "It counts twice for a moment.");
            Wait(2.9);
            Assert.Equal(passed + 3.1, (ServerTime.Now - before).TotalSeconds, 0.01);
        }
    }

    [Theory]
    [InlineData("12:00:00", 12 * 60 * 60)]
    [InlineData("23:59:57.5", 3)]
    [InlineData("23:59:58.5", 24 * 60 * 60 + 2)]
    public void A_day_that_is_nearly_over_counts_as_over(string time, int seconds)
    {
        ServerTime.UpdateTime(new DateTime(2024, 5, 1) + TimeSpan.Parse(time));
        Assert.Equal(seconds, (ServerTime.EndOfDayTimestamp - ServerTime.Timestamp) / 1000);
    }

    private void Wait(double seconds)
    {
        for (var left = seconds; left > 0.05; left -= 0.1)
            show.Frame(0.1);
    }
}
