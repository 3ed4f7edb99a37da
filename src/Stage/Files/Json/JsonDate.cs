using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Cairnfall.Stage;

/// <summary>Dates as text: "\/Date(milliseconds since 1970, and for a local time its offset)\/".</summary>
internal static partial class JsonDate
{
    private const string IsoForm = "yyyy-MM-ddTHH:mm:ss.FFFFFFFK";

    public static string Write(DateTime date)
    {
        var milliseconds = new DateTimeOffset(date.ToUniversalTime()).ToUnixTimeMilliseconds();
        var offset = "";
        if (date.Kind != DateTimeKind.Utc)
        {
            var ahead = TimeZoneInfo.Local.GetUtcOffset(date);
            offset = (ahead < TimeSpan.Zero ? "-" : "+") + ahead.ToString("hhmm", CultureInfo.InvariantCulture);
        }
        return string.Create(CultureInfo.InvariantCulture, $"\"\\/Date({milliseconds}{offset})\\/\"");
    }

    /// <summary>A date with an offset becomes a local time, wherever it was written.</summary>
    public static DateTime Read(string text)
    {
        var parts = Form().Match(text);
        if (!parts.Success)
            return ReadIso(text);
        var date = DateTimeOffset.FromUnixTimeMilliseconds(long.Parse(parts.Groups[1].ValueSpan, CultureInfo.InvariantCulture));
        return parts.Groups[2].Success ? date.LocalDateTime : date.UtcDateTime;
    }

    /// <summary>A server's form, "2024-05-01T12:00:00.000". Without a zone it is taken as it stands.</summary>
    private static DateTime ReadIso(string text)
        => DateTime.TryParseExact(text, IsoForm, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date)
            ? date
            : throw new JsonException($"'{text}' is no date.");

    [GeneratedRegex(@"^/Date\((-?\d+)([+-]\d{4})?\)/$")]
    private static partial Regex Form();
}
