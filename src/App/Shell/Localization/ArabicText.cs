using System.Text;

namespace Cairnfall.App.Shell;

/// <summary>
/// Prepares Arabic for labels, which draw single letters from left to right: each letter gets the form that joins it to its
/// neighbours, and each line is reversed. Numbers and Latin words keep their direction.
/// </summary>
public static class ArabicText
{
    private const char FirstLetter = '\u0621', FirstForm = '\uFE80', Tatweel = '\u0640', Lam = '\u0644', FirstLamAlef = '\uFEF5';
    private const string Alefs = "\u0622\u0623\u0625\u0627", Brackets = "()[]{}<>";

    /// <summary>
    /// For each letter from U+0621 on, how many presentation forms it has; they follow each other from U+FE80 in the order
    /// isolated, final, initial, medial. A letter with two forms joins only the letter before it.
    /// </summary>
    private const string FormCounts = "12222424244444222244444444" + "000000" + "4444444224";

    public static string Reshape(string text) => string.Join('\n', text.Split('\n').Select(line => Reverse(Join(line))));

    private static int Forms(char letter) => letter - FirstLetter is >= 0 and var at && at < FormCounts.Length ? FormCounts[at] - '0' : 0;
    private static bool JoinsNext(char letter) => letter == Tatweel || Forms(letter) == 4;
    private static bool JoinsPrevious(char letter) => letter == Tatweel || Forms(letter) > 1;
    private static bool IsVowelMark(char letter) => letter is >= '\u064B' and <= '\u0652';

    private static string Join(string line)
    {
        var shaped = new StringBuilder();
        for (var i = 0; i < line.Length; i++)
        {
            var letter = line[i];
            var isJoined = JoinsPrevious(letter) && JoinsNext(line[..i].LastOrDefault(other => !IsVowelMark(other)));
            var joins = JoinsNext(letter) && JoinsPrevious(line[(i + 1)..].FirstOrDefault(other => !IsVowelMark(other)));
            if (letter == Lam && i + 1 < line.Length && Alefs.Contains(line[i + 1]))
                shaped.Append((char)(FirstLamAlef + 2 * Alefs.IndexOf(line[++i]) + (isJoined ? 1 : 0)));
            else if (Forms(letter) > 0)
                shaped.Append((char)(IsolatedForm(letter) + (isJoined ? 1 : 0) + (joins ? 2 : 0)));
            else
                shaped.Append(letter);
        }
        return shaped.ToString();
    }

    private static int IsolatedForm(char letter) => FirstForm + FormCounts.Take(letter - FirstLetter).Sum(count => count - '0');

    private static string Reverse(string line)
    {
        var reversed = new StringBuilder();
        for (var i = 0; i < line.Length;)
        {
            var run = LeftToRightRun(line, i);
            reversed.Insert(0, run > 0 ? line.Substring(i, run) : Mirror(line[i]).ToString());
            i += Math.Max(run, 1);
        }
        return reversed.ToString();
    }

    /// <summary>The length of the Latin words and numbers that begin here, with the spaces and signs between them.</summary>
    private static int LeftToRightRun(string line, int from)
    {
        if (!char.IsAsciiLetterOrDigit(line[from]))
            return 0;
        var ascii = string.Concat(line.Skip(from).TakeWhile(char.IsAscii));
        return ascii.Length - ascii.Reverse().TakeWhile(letter => !char.IsAsciiLetterOrDigit(letter)).Count();
    }

    private static char Mirror(char sign) => Brackets.IndexOf(sign) is >= 0 and var at ? Brackets[at ^ 1] : sign;
}
