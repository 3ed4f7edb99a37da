/*
 * Replaces the thread's log sink until disposal puts the previous one back, so nested collectors
 * must be disposed innermost first, on the thread that created them.
 */
namespace Cairnfall.Engine;

/// <summary>Collects this thread's log lines until it is disposed.</summary>
public sealed class LogLines : LogSink, IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so this still sees the sink about to be
    /// replaced.
    /// </summary>
    private readonly LogSink? before = Log.Sink;
    private readonly List<(LogLevel Level, string Text)> lines = [];

    public LogLines(LogLevel least = LogLevel.Info) : base(least) => Log.Sink = this;

    public IReadOnlyList<(LogLevel Level, string Text)> All => lines;
    public IEnumerable<string> Errors => lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    public override void Write(LogLevel level, string line) => lines.Add((level, line));

    public void Dispose() => Log.Sink = before;
}
