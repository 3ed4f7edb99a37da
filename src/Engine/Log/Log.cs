namespace Cairnfall.Engine;

/// <summary>The simulation's log. An interpolated $"…" costs nothing while its level is off.</summary>
public static class Log
{
    /// <summary>The sink is per thread, so that matches tested in parallel do not see each other's lines.</summary>
    [field: ThreadStatic]
    public static LogSink? Sink { get; set; }

    public static bool IsOn(LogLevel level) => Sink is { } sink && level >= sink.Least;

    public static void Write(LogLevel level, string line)
    {
        if (IsOn(level))
            Sink!.Write(level, line);
    }

    public static void Info(string line) => Write(LogLevel.Info, line);
    public static void Warning(string line) => Write(LogLevel.Warning, line);
    public static void Error(string line) => Write(LogLevel.Error, line);

    public static void Info(ref LogText<InfoLevel> line) => line.Write();
    public static void Warning(ref LogText<WarningLevel> line) => line.Write();
    public static void Error(ref LogText<ErrorLevel> line) => line.Write();
}

public enum LogLevel { Info, Warning, Error }

/// <summary>Receives log lines of the given level and above.</summary>
public abstract class LogSink(LogLevel least = LogLevel.Info)
{
    public LogLevel Least { get; } = least;

    /// <summary>True during a predicted tick. It runs again, verified, and so do its lines.</summary>
    public bool IsPredicting { get; internal set; }

    public abstract void Write(LogLevel level, string line);
}
