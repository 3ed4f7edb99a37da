using Cairnfall.App.Shell;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Shell;

public sealed class InterfaceTests
{
    [Theory]
    [InlineData(3725, true, "1h 2m 5s ")]
    [InlineData(90061, false, "1d 1h 1m ")]
    [InlineData(59.2, false, "1m 0s ")]
    [InlineData(0, false, "0m 0s ")]
    [InlineData(86400, false, "1d 0h 0m ")]
    public void Remaining_time_is_short_and_exact_enough(double seconds, bool withSeconds, string text)
        => Assert.Equal(text, RemainingTimeParser.Parse(seconds, withSeconds));

    [Theory]
    [InlineData(0, "0")]
    [InlineData(999, "999")]
    [InlineData(1000, "1k")]
    [InlineData(1500, "1.5k")]
    [InlineData(20_000_000, "20M")]
    [InlineData(long.MaxValue, "9.2X")]
    [InlineData(-1500, "-1500")]
    public void Large_numbers_fit_on_a_counter(long value, string text) => Assert.Equal(text, value.ToUnitString());

    [Theory]
    [InlineData(FPSLimit._60, 58.5f, GraphicsQuality.High, FPSLimit._60)]
    [InlineData(FPSLimit._60, 57, GraphicsQuality.Medium, FPSLimit._60)]
    [InlineData(FPSLimit._60, 56, GraphicsQuality.Medium, FPSLimit._30)]
    [InlineData(FPSLimit._60, 40, GraphicsQuality.Low, FPSLimit._30)]
    [InlineData(FPSLimit._30, 27, GraphicsQuality.Medium, FPSLimit._30)]
    [InlineData(FPSLimit._30, 20, GraphicsQuality.Low, FPSLimit._30)]
    [InlineData(FPSLimit.None, 1, GraphicsQuality.High, FPSLimit.None)]
    public void A_slow_machine_gets_less_to_draw(FPSLimit limit, float average, GraphicsQuality expected, FPSLimit expectedLimit)
    {
        var (quality, before) = (GraphicsQuality.High, limit);
        var changed = DeviceChecker.ShouldQualityChangeFromAverageFrameTime(average, ref quality, ref limit);
        Assert.Equal((expected, expectedLimit), (quality, limit));
        Assert.Equal(changed, (quality, limit) != (GraphicsQuality.High, before));
    }

    [Fact]
    public void A_banner_lifts_what_stands_in_the_safe_area_and_lets_it_down_again()
    {
        using var show = new Show();
        var canvas = Canvas.Create("Menu");
        var (safe, whole) = (canvas.Rect.AddRect("Safe"), canvas.Rect.AddRect("Whole"));
        safe.Object.Add<SafeArea>();
        whole.Object.Add(new SafeArea { IgnoreTop = true, IgnoreBottom = true, IgnoreLeft = true, IgnoreRight = true });
        show.Frame(0.1);
        var full = safe.ScreenArea;

        KelSafeArea.UpdateSafeArea(ScreenSide.Bottom, 150);
        Assert.Equal(full with { Min = new(0, 150) }, safe.ScreenArea);
        Assert.Equal(full, whole.ScreenArea);
        KelSafeArea.UpdateSafeArea(ScreenSide.Bottom, -1);
        Assert.Equal(full, safe.ScreenArea);
    }

    [Fact]
    public void The_log_counts_repetitions_keeps_old_errors_and_lets_no_markup_through()
    {
        using var show = new Show();
        var listener = new LogListener();
        Assert.True(listener.TryInit());
        Assert.False(listener.TryInit());
        for (var i = 0; i < 2; i++)
            AppLog.LogError("lost <script>", LogTag.Level);
        for (var i = 0; i < 1000; i++)
            AppLog.Log($"line {i}");
        var logs = listener.GetLogs();
        Assert.DoesNotContain("<script>", logs);
        Assert.EndsWith("</br></font>", logs);
        var last = logs[logs.LastIndexOf("<font color=\"red\">", StringComparison.Ordinal)..];
        Assert.StartsWith("<font color=\"red\">[x2]  <font color=#597037>[MapLoader]</font> lost &lt;script&gt; </br></font>", last);
        Assert.StartsWith("<font color=\"white\">[x1] line 999 ", logs);
    }
}
