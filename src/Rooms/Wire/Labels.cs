using System.Text;

namespace Cairnfall.Rooms;

/// <summary>Names and reasons: short texts without control characters, so that a peer cannot forge a log line with one.</summary>
internal static class Labels
{
    public static bool IsValid(string text, int mostBytes) => Encoding.UTF8.GetByteCount(text) <= mostBytes && !text.Any(char.IsControl);

    public static bool IsName(string text) => text.Length > 0 && IsValid(text, Limits.Name);

    public static string Fit(string text, int mostBytes)
    {
        var fitted = new StringBuilder();
        foreach (var rune in text.EnumerateRunes())
        {
            mostBytes -= rune.Utf8SequenceLength;
            if (mostBytes < 0)
                break;
            fitted.Append(Rune.IsControl(rune) ? new Rune(' ') : rune);
        }
        return fitted.ToString();
    }

    /// <summary>Reads a name that must not be empty.</summary>
    public static string Name(this ref WireReader wire)
    {
        var name = wire.Label(Limits.Name);
        wire.Require(name.Length > 0);
        return name;
    }
}
