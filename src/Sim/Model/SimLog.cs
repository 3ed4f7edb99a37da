using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>
/// The log of the rules. A method that takes a frame writes only in a verified tick, because a predicted one may run again. An interpolated
/// string is formatted only when its level is enabled.
/// </summary>
public static class SimLog
{
    private const string Tag = "<color=green>[Simulation]</color>";

    public static void Log(string text) => Write(LogLevel.Info, text);
    public static void LogWarning(string text) => Write(LogLevel.Warning, text);
    public static void LogError(string text) => Write(LogLevel.Error, text);
    public static void Log(Frame frame, string text) => Write(frame, LogLevel.Info, text);
    public static void LogError(Frame frame, string text) => Write(frame, LogLevel.Error, text);

    public static void Log(ref LogText<InfoLevel> text)
    {
        if (text.IsOn)
            Log(text.Take());
    }

    public static void LogWarning(ref LogText<WarningLevel> text)
    {
        if (text.IsOn)
            LogWarning(text.Take());
    }

    public static void LogError(ref LogText<ErrorLevel> text)
    {
        if (text.IsOn)
            LogError(text.Take());
    }

    public static void Log(Frame frame, [InterpolatedStringHandlerArgument(nameof(frame))] ref LogText<InfoLevel> text)
    {
        if (text.IsOn)
            Log(frame, text.Take());
    }

    public static void LogError(Frame frame, [InterpolatedStringHandlerArgument(nameof(frame))] ref LogText<ErrorLevel> text)
    {
        if (text.IsOn)
            LogError(frame, text.Take());
    }

    private static void Write(LogLevel level, string text)
    {
        if (Engine.Log.IsOn(level))
            Engine.Log.Write(level, $"{Tag}  {text}");
    }

    private static void Write(Frame frame, LogLevel level, string text)
    {
        if (frame.IsVerified && Engine.Log.IsOn(level))
            Engine.Log.Write(level, $"[F:{frame.Number}V] {Tag} {text}");
    }
}
