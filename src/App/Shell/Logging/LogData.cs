using System.Net;
using System.Text.RegularExpressions;

namespace Cairnfall.App.Shell;

/// <summary>One line that the listener keeps, and how often it came in a row.</summary>
public sealed partial class LogData(string log, string stacktrace, LogType type)
{
    private const int LinesOfErrors = 10, LinesOfOthers = 3;

    public string Log => log;
    public string Stacktrace => stacktrace;
    public int Count { get; private set; } = 1;

    /// <summary>The time of the last repetition, in UTC; null if there was none.</summary>
    public DateTime? DateTime { get; private set; }

    public bool IsFailure => type is LogType.Error or LogType.Exception;

    /// <summary>If the other entry has the same text and stack trace, adds its count to this one and returns true.</summary>
    public bool Takes(LogData other)
    {
        if (other.Log != log || other.Stacktrace != stacktrace)
            return false;
        Count += other.Count;
        DateTime = System.DateTime.UtcNow;
        return true;
    }

    /// <summary>As HTML. Only the colours of tags survive as markup: a line may hold text from anywhere.</summary>
    public override string ToString()
    {
        var text = ColorTag().Replace(WebUtility.HtmlEncode(log), "<font color=$1>").Replace("&lt;/color&gt;", "</font>");
        return $"<font color=\"{Color}\">[x{Count}] {text} </br></font><font color=\"grey\">{ShortStack()}</br></font>";
    }

    private string Color => type switch
    {
        LogType.Error or LogType.Exception => "red",
        LogType.Assert => "orange",
        LogType.Warning => "yellow",
        _ => "white",
    };

    /// <summary>The top of the stack trace, without the logger's own frames.</summary>
    private string ShortStack()
    {
        var lines = stacktrace.Split('\n').Where(line => !OwnFrame().IsMatch(line)).Take(IsFailure ? LinesOfErrors : LinesOfOthers);
        return string.Concat(lines.Select(line => WebUtility.HtmlEncode(line.Trim()) + "</br>"));
    }

    [GeneratedRegex("&lt;color=(#?\\w+)&gt;")]
    private static partial Regex ColorTag();

    [GeneratedRegex(@"^\s*(at (System\.Environment\.|Cairnfall\.Stage\.Log\.|Cairnfall\.App\.Shell\.AppLog\.)|$)")]
    private static partial Regex OwnFrame();
}
