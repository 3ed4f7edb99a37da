using System.Diagnostics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The kind of a log line. Its numbers appear in stored reports.
public enum LogType { Error, Assert, Warning, Log, Exception }

/// The application's log. Players never see it.
public static class AppLog
{
    /// Carries the line, its stack trace and its type.
    public static event Action<string, string, LogType>? OnNewLog
    {
        add => PerShow<Listeners>.Current.Hear += value;
        remove => PerShow<Listeners>.Current.Hear -= value;
    }

    public static void Log(string text, LogTag? tag = null) => Publish(text, tag, LogType.Log);
    public static void LogWarning(string text, LogTag? tag = null) => Publish(text, tag, LogType.Warning);
    public static void LogError(string text, LogTag? tag = null) => Publish(text, tag, LogType.Error);
    public static void LogError(Exception exception, LogTag? tag = null) => Publish(exception.ToString(), tag, LogType.Exception);

    private static void Publish(string text, LogTag? tag, LogType type)
    {
        if (type != LogType.Log && Show.Device.IsDevelopment)
            Console.Error.WriteLine(tag is null ? text : $"[{tag.Name}] {text}");
        if (PerShow<Listeners>.Current.Hear is not { } hear)
            return;
        var line = tag is null ? text : $" <color={tag.Color}>[{tag.Name}]</color> {text}";

        // PERF: looking up files and lines takes about a millisecond, too long for the plain lines of a running match.
        hear(line, new StackTrace(fNeedFileInfo: type != LogType.Log).ToString(), type);
    }

    private sealed class Listeners
    {
        public Action<string, string, LogType>? Hear { get; set; }
    }
}
