namespace Cairnfall.App.Shell;

/// <summary>Converts an event's values to the three kinds that the cloud's analytics takes.</summary>
public sealed class CloudAnalyticsService(ICloudAnalytics cloud) : IAnalyticsService
{
    public const string Id = "CloudAnalytics";

    public string ServiceID => Id;

    public void LogEvent(AnalyticsEvent analyticsEvent)
    {
        var values = new Dictionary<string, object>();
        foreach (var (name, value) in analyticsEvent.Parameters)
        {
            if (Convert(value) is { } converted)
                values[name] = converted;
            else
                AppLog.LogError($"[CloudAnalytics] Incorrect type: {value?.GetType().Name ?? "null"}.");
        }
        cloud.LogEvent(analyticsEvent.Name, values);
    }

    public void SetUserProperty(string name, string value) => cloud.SetUserProperty(name, value);

    private static object? Convert(object? value) => value switch
    {
        string text => text,
        bool flag => flag.ToString(),
        int number => (long)number,
        float number => (double)number,
        _ => null,
    };
}
