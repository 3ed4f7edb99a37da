namespace Cairnfall.App.Shell;

/// The cloud's analytics. Values are texts, 64-bit integers and doubles.
public interface ICloudAnalytics
{
    /// Off: everything is dropped.
    bool IsCollecting { get; set; }

    void LogEvent(string name, IReadOnlyDictionary<string, object> values);
    void SetUserProperty(string name, string value);
}
