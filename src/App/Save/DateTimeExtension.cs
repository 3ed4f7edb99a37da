namespace Cairnfall.App.Save;

public static class DateTimeExtension
{
    public static DateTime StartOfMonth(this DateTime date) => new(date.Year, date.Month, 1);

    /// To the last millisecond.
    public static DateTime EndOfDay(this DateTime date) => date.Date.AddDays(1).AddMilliseconds(-1);
}
