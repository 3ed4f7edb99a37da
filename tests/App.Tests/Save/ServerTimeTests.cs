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

    [Theory]
    [InlineData("12:00:00", 12 * 60 * 60)]
    [InlineData("23:59:57.5", 3)]
    [InlineData("23:59:58.5", 24 * 60 * 60 + 2)]
    public void A_day_that_is_nearly_over_counts_as_over(string time, int seconds)
    {
        ServerTime.UpdateTime(new DateTime(2024, 5, 1) + TimeSpan.Parse(time));
        Assert.Equal(seconds, (ServerTime.EndOfDayTimestamp - ServerTime.Timestamp) / 1000);
    }
}
