using System.Globalization;
using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

public static class ShortTimes
{
    private const int Minute = 60, Hour = 60 * Minute;

    extension(RemainingTimeParser)
    {
        /// <summary>One number alone: "45s", "12m", "3.5h".</summary>
        public static string ParseForChest(int seconds) => seconds switch
        {
            < Minute => $"{seconds}s",
            < Hour => $"{seconds / Minute}m",
            _ => string.Create(CultureInfo.InvariantCulture, $"{seconds / (Hour / 10) / 10f}h"),
        };
    }
}
