using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Keeps the last lines of the run; errors stay longer.</summary>
public sealed class LogListener
{
    private readonly LogContainer logsAndWarnings = new(1000);
    private readonly LogContainer oldErrors = new(200);
    private readonly Lock gate = new();

    public bool IsActive { get; private set; }

    /// <summary>False if it listens already.</summary>
    public bool TryInit()
    {
        if (IsActive)
            return false;
        IsActive = true;
        Show.Log.Noticed += Take;
        AppLog.OnNewLog += Add;
        return true;
    }

    /// <summary>Stops listening; the lines are kept.</summary>
    public void Clear()
    {
        IsActive = false;
        Show.Log.Noticed -= Take;
        AppLog.OnNewLog -= Add;
    }

    /// <summary>As HTML, newest first.</summary>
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
