namespace Cairnfall.App;

/// So many lines; the oldest makes room.
internal sealed class LogContainer(int size)
{
    private readonly Queue<LogData> entries = [];
    private LogData? last;

    public IEnumerable<LogData> NewestFirst => entries.Reverse();

    /// Returns the one that had to go. The same line again is only counted.
    public LogData? Add(string text, string stack, LogType type)
        => last?.Takes(text, stack) == true ? null : Add(new LogData(text, stack, type));

    public LogData? Add(LogData entry)
    {
        entries.Enqueue(last = entry);
        return entries.Count > size ? entries.Dequeue() : null;
    }
}
