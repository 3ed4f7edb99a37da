namespace Cairnfall.App.Shell;

/// <summary>A bounded list of log lines; the oldest is dropped first.</summary>
internal sealed class LogContainer(int maxQueueSize)
{
    private readonly Queue<LogData> logsQueue = [];
    private LogData? lastLog;

    public IEnumerable<LogData> NewestFirst => logsQueue.Reverse();

    /// <summary>Returns the dropped entry, if any. A repeat of the last line is only counted.</summary>
    public LogData? AddNewLog(LogData entry)
    {
        if (lastLog?.Takes(entry) == true)
            return null;
        logsQueue.Enqueue(lastLog = entry);
        return logsQueue.Count > maxQueueSize ? logsQueue.Dequeue() : null;
    }
}
