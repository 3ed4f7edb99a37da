using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The local stand-in for cloud analytics: writes events.jsonl in the data folder, one line for each event of this run.</summary>
public sealed class EventDiary : ICloudAnalytics
{
    public const string FileName = "events.jsonl";

    private bool hasBegun;

    public bool IsCollecting { get; set; }

    public void LogEvent(string name, IReadOnlyDictionary<string, object> values) => Write(new(values) { ["event"] = name });

    public void SetUserProperty(string name, string value) => Write(new() { ["property"] = name, ["value"] = value });

    /// <summary>On the worker thread, which keeps the order. The first line of a run replaces the file.</summary>
    private void Write(Dictionary<string, object> line)
    {
        if (!IsCollecting)
            return;
        var files = Show.Files;
        var isFirst = !hasBegun;
        hasBegun = true;
        Show.Worker.Make(() => isFirst ? files.TryWrite(FileName, Text()) : files.TryAppend(FileName, Text()), static _ => { },
            Urgency.File);

        string Text() => Json.Write(line) + "\n";
    }
}
