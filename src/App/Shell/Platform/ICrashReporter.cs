using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Reports a crash together with the keys that were set last.
public interface ICrashReporter
{
    /// Off: a crash is not reported.
    bool IsCollecting { get; set; }

    void SetKey(string key, string value);
}

/// Writes crash.txt into the data folder when the program ends in an error.
public sealed class LocalCrashReporter : ICrashReporter
{
    public const string FileName = "crash.txt";

    /// The failing thread may be any thread, so the file store is kept here and the keys are locked.
    private readonly FileStore files = Show.Files;
    private readonly SortedDictionary<string, string> keys = new(StringComparer.Ordinal);
    private readonly Lock gate = new();

    public LocalCrashReporter() => Show.Life.Dying += Report;

    public bool IsCollecting { get; set; }

    public void SetKey(string key, string value)
    {
        lock (gate)
            keys[key] = value;
    }

    private void Report(Exception exception)
    {
        if (!IsCollecting)
            return;
        lock (gate)
            files.TryWrite(FileName, $"{string.Concat(keys.Select(key => $"{key.Key}={key.Value}\n"))}\n{exception}\n");
    }
}
