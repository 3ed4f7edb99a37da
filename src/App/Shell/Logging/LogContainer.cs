namespace Cairnfall.App.Shell;

/// So many lines; the oldest makes room.
internal sealed class LogContainer(int size)
{
    private readonly Queue<LogData> entries = [];
    private LogData? last;

    public IEnumerable<LogData> NewestFirst => entries.Reverse();

    /// Returns the one that had to go. The same line again is only counted.
    public LogData? Add(LogData entry)
    {
        if (last?.Takes(entry) == true)
            return null;
        entries.Enqueue(last = entry);
        return entries.Count > size ? entries.Dequeue() : null;
    }
}
