namespace Cairnfall.App.Save;

public static class DateTimeExtension
{
    public static readonly DateTime Epoch = new(1970, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static DateTime StartOfMonth(this DateTime date) => new(date.Year, date.Month, 1);

    /// <summary>The last millisecond of the day.</summary>
    public static DateTime EndOfDay(this DateTime date) => date.Date.AddDays(1).AddMilliseconds(-1);
}
