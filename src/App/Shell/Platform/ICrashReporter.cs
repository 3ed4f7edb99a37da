using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Reports a crash together with the keys that were set last.</summary>
public interface ICrashReporter
{
    /// <summary>While false, no crash is reported.</summary>
    bool IsCollecting { get; set; }

    void SetKey(string key, string value);
}

/// <summary>Writes crash.txt into the data folder when the program ends in an error.</summary>
public sealed class LocalCrashReporter : ICrashReporter
{
    public const string FileName = "crash.txt";

    // The failing thread may be any thread, so the file store is kept here and the keys are locked.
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
