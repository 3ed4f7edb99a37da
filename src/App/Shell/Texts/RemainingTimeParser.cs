using System.Globalization;

namespace Cairnfall.App.Shell;

/// <summary>Formats remaining times for the menu's timers.</summary>
public static class RemainingTimeParser
{
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>Characters that always suffice for Write.</summary>
    public const int LongestText = 40;

    /// <summary>"1d 1h 1m ", "1h 2m 5s ": each part ends with a space. Seconds always show in the last hour.</summary>
    public static string Parse(double seconds, bool withSeconds = false)
    {
        Span<char> text = stackalloc char[LongestText];
        return new string(text[..Write(text, seconds, withSeconds)]);
    }

    /// <summary>Parse without a string; returns the length.</summary>
    public static int Write(Span<char> text, double seconds, bool withSeconds)
    {
        var total = (long)Math.Ceiling(seconds);
        var length = 0;
        if (total >= Day)
            length += WritePart(text[length..], total / Day, 'd');
        if (total >= Hour)
            length += WritePart(text[length..], total / Hour % 24, 'h');
        length += WritePart(text[length..], total / Minute % 60, 'm');
        if (withSeconds || total < Hour)
            length += WritePart(text[length..], total % Minute, 's');
        return length;
    }

    private static int WritePart(Span<char> text, long number, char unit)
    {
        number.TryFormat(text, out var digits, provider: CultureInfo.InvariantCulture);
        text[digits] = unit;
        text[digits + 1] = ' ';
        return digits + 2;
    }
}
