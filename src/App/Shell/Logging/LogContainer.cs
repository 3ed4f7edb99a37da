namespace Cairnfall.App.Shell;

/// A bounded list of log lines; the oldest is dropped first.
internal sealed class LogContainer(int maxQueueSize)
{
    private readonly Queue<LogData> logsQueue = [];
    private LogData? lastLog;

    public IEnumerable<LogData> NewestFirst => logsQueue.Reverse();

    /// Returns the dropped entry, if any. A repeat of the last line is only counted.
    public LogData? AddNewLog(LogData entry)
    {
        if (lastLog?.Takes(entry) == true)
            return null;
        logsQueue.Enqueue(lastLog = entry);
        return logsQueue.Count > maxQueueSize ? logsQueue.Dequeue() : null;
    }
}
