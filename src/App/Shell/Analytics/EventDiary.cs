using System.Text;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// Stands for the cloud's analytics: events.jsonl in the data folder, one line for each event of this run.
public sealed class EventDiary : IAnalyticsService
{
    private const string FileName = "events.jsonl";

    private readonly StringBuilder lines = new();

    public string ServiceID => "CloudAnalytics";

    public void LogEvent(AnalyticsEvent analyticsEvent) => Write(new(analyticsEvent.Parameters) { ["event"] = analyticsEvent.Name });

    public void SetUserProperty(string name, string value) => Write(new() { ["property"] = name, ["value"] = value });

    private void Write(Dictionary<string, object> line)
    {
        var (text, files) = (lines.Append(Json.Write(line)).Append('\n').ToString(), Show.Files);
        Show.Worker.Make(() =>
        {
            files.Write(FileName, text);
            return true;
        }, static _ => { });
    }
}
