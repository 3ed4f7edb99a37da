using System.Text;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The local stand-in for cloud analytics: writes events.jsonl in the data folder, one line for each event of this run.
public sealed class EventDiary : IAnalyticsService
{
    private const string FileName = "events.jsonl";

    private readonly StringBuilder lines = new();

    public string ServiceID => "CloudAnalytics";

    public void LogEvent(AnalyticsEvent analyticsEvent) => Write(new(analyticsEvent.Parameters) { ["event"] = analyticsEvent.Name });

    public void SetUserProperty(string name, string value) => Write(new() { ["property"] = name, ["value"] = value });

    /// Only the worker thread touches `lines`.
    private void Write(Dictionary<string, object> line)
    {
        var files = Show.Files;
        Show.Worker.Make(() =>
        {
            lines.Append(Json.Write(line)).Append('\n');
            files.Write(FileName, lines.ToString());
            return true;
        }, static _ => { });
    }
}
