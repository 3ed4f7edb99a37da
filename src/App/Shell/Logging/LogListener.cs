using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Keeps the last lines of the run; errors stay longer.
public sealed class LogListener
{
    private readonly LogContainer logsAndWarnings = new(1000);
    private readonly LogContainer oldErrors = new(200);
    private readonly Lock gate = new();

    public bool IsActive { get; private set; }

    /// False if it listens already.
    public bool TryInit()
    {
        if (IsActive)
            return false;
        IsActive = true;
        Show.Log.Noticed += Take;
        AppLog.OnNewLog += Add;
        return true;
    }

    /// Stops listening; the lines are kept.
    public void Clear()
    {
        IsActive = false;
        Show.Log.Noticed -= Take;
        AppLog.OnNewLog -= Add;
    }

    /// As HTML, newest first.
    public string GetLogs()
    {
        lock (gate)
            return string.Concat(logsAndWarnings.NewestFirst.Concat(oldErrors.NewestFirst));
    }

    private void Take(Notice notice) => Add(notice.Text, notice.Stack, notice.Kind switch
    {
        NoticeKind.Information => LogType.Log,
        NoticeKind.Warning => LogType.Warning,
        NoticeKind.Error => LogType.Error,
        _ => LogType.Exception,
    });

    private void Add(string text, string stack, LogType type)
    {
        lock (gate)
        {
            if (logsAndWarnings.AddNewLog(new LogData(text, stack, type)) is { IsFailure: true } pushedOut)
                oldErrors.AddNewLog(pushedOut);
        }
    }
}
