/*
 * Checks that a disabled level skips the expressions inside its interpolated string: had Info
 * called Health, the error would read 002.
 */
namespace Cairnfall.Engine.Tests;

public class LogTest
{
    [Fact]
    public void A_level_that_is_off_builds_no_text()
    {
        using var lines = new LogLines(LogLevel.Warning);
        var asked = 0;
        int Health() => ++asked;

        Log.Info($"health {Health()}");
        Log.Error($"health {Health():000}");

        Assert.Equal(1, asked);
        Assert.Equal([(LogLevel.Error, "health 001")], lines.All);
    }
}
