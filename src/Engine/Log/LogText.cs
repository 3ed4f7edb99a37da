using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

public interface ILogLevel
{
    static abstract LogLevel Level { get; }
}

public readonly struct InfoLevel : ILogLevel { public static LogLevel Level => LogLevel.Info; }
public readonly struct WarningLevel : ILogLevel { public static LogLevel Level => LogLevel.Warning; }
public readonly struct ErrorLevel : ILogLevel { public static LogLevel Level => LogLevel.Error; }

/// <summary>
/// The interpolated string handler of the log: when the level is off, its holes are not evaluated. Given a frame, the line is
/// written only in a verified tick, and so only once.
/// </summary>
[InterpolatedStringHandler]
public ref struct LogText<TLevel> where TLevel : ILogLevel
{
    private DefaultInterpolatedStringHandler text;

    public LogText(int literalLength, int holes, out bool isOn)
    {
        IsOn = isOn = Log.IsOn(TLevel.Level);
        if (isOn)
            text = new DefaultInterpolatedStringHandler(literalLength, holes);
    }

    public LogText(int literalLength, int holes, Frame frame, out bool isOn)
    {
        IsOn = isOn = frame.IsVerified && Log.IsOn(TLevel.Level);
        if (isOn)
            text = new DefaultInterpolatedStringHandler(literalLength, holes);
    }

    public bool IsOn { get; }

    public void AppendLiteral(string literal) => text.AppendLiteral(literal);
    public void AppendFormatted<T>(T value) => text.AppendFormatted(value);
    public void AppendFormatted<T>(T value, string? format) => text.AppendFormatted(value, format);
    public void AppendFormatted(ReadOnlySpan<char> value) => text.AppendFormatted(value);

    /// <summary>Returns the finished text and clears the handler.</summary>
    public string Take() => text.ToStringAndClear();

    internal void Write()
    {
        if (IsOn)
            Log.Write(TLevel.Level, Take());
    }
}
