namespace Cairnfall.App.Shell;

/// A bounded list of log lines; the oldest is dropped first.
internal sealed class LogContainer(int size)
{
    private readonly Queue<LogData> entries = [];
    private LogData? last;

    public IEnumerable<LogData> NewestFirst => entries.Reverse();

    /// Returns the dropped entry, if any. A repeat of the last line is only counted.
    public LogData? Add(LogData entry)
    {
        if (last?.Takes(entry) == true)
            return null;
        entries.Enqueue(last = entry);
        return entries.Count > size ? entries.Dequeue() : null;
    }
}
