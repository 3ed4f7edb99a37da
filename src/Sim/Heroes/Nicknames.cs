using System.Globalization;
using System.Text;

namespace Cairnfall.Sim;

/// Makes a nickname from another machine fit to be shown.
public static class Nicknames
{
    public const string Unknown = "Unknown player";

    /// In characters.
    public const int Longest = 24;

    /// One line of limited length, without the characters that are invisible or steer the layout.
    public static string Clean(string? nickname) =>
        nickname is null ? Unknown : string.Concat(nickname.EnumerateRunes().Where(IsShown).Take(Longest)).Trim();

    private static bool IsShown(Rune character) => Rune.GetUnicodeCategory(character)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
