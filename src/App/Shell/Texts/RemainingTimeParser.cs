using System.Globalization;
using System.Text;

namespace Cairnfall.App.Shell;

/// Formats remaining times for the menu's timers.
public static class RemainingTimeParser
{
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// "1d 1h 1m ", "1h 2m 5s ": each part ends with a space. Seconds always show in the last hour.
    public static string Parse(double seconds, bool withSeconds = false)
    {
        var total = (long)Math.Ceiling(seconds);
        var (days, hours) = (total / Day, total / Hour % 24);
        var text = new StringBuilder();
        if (days >= 1)
            text.Append($"{days}d ");
        if (days >= 1 || hours > 0)
            text.Append($"{hours}h ");
        text.Append($"{total / Minute % 60}m ");
        if (withSeconds || days < 1 && hours < 1)
            text.Append($"{total % Minute}s ");
        return text.ToString();
    }

    /// One number alone: "45s", "12m", "3.5h".
    public static string ParseForChest(int seconds) => seconds switch
    {
        < Minute => $"{seconds}s",
        < Hour => $"{seconds / Minute}m",
        _ => string.Create(CultureInfo.InvariantCulture, $"{seconds / (Hour / 10) / 10f}h"),
    };
}
