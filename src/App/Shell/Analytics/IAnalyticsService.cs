namespace Cairnfall.App.Shell;

/// <summary>Takes analytics events. What is injected under this type is the AnalyticsModel.</summary>
public interface IAnalyticsService
{
    string ServiceID { get; }

    void LogEvent(AnalyticsEvent analyticsEvent);
    void SetUserProperty(string name, string value);
}
