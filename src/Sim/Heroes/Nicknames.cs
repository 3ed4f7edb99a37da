using System.Globalization;
using System.Text;

namespace Cairnfall.Sim;

/// <summary>Makes a nickname from another machine fit to be shown.</summary>
public static class Nicknames
{
    public const string Unknown = "Unknown player";

    /// <summary>In characters.</summary>
    public const int Longest = 24;

    /// <summary>One line of limited length, without the characters that are invisible or steer the layout.</summary>
    public static string Clean(string? nickname) =>
        nickname is null ? Unknown : string.Concat(nickname.EnumerateRunes().Where(IsShown).Take(Longest)).Trim();

    private static bool IsShown(Rune character) => Rune.GetUnicodeCategory(character)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
