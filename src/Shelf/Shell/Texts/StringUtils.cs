using System.Text.RegularExpressions;

namespace Cairnfall.Shelf;

public static partial class StringUtils
{
    /// <summary>"HeroUpgrade" becomes "Hero Upgrade".</summary>
    public static string SplitStringByCapitalLetters(string text) => InnerCapitals.Replace(text, " $0");

    [GeneratedRegex(@"(?<!^)\p{Lu}")]
    private static partial Regex InnerCapitals { get; }
}
