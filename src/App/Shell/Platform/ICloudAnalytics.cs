namespace Cairnfall.App.Shell;

/// <summary>The cloud's analytics. Values are texts, 64-bit integers and doubles.</summary>
public interface ICloudAnalytics
{
    /// <summary>While false, everything is dropped.</summary>
    bool IsCollecting { get; set; }

    void LogEvent(string name, IReadOnlyDictionary<string, object> values);
    void SetUserProperty(string name, string value);
}
