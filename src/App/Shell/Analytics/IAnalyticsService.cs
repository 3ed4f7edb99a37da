namespace Cairnfall.App.Shell;

/// Takes analytics events. What is injected under this type is the AnalyticsModel.
public interface IAnalyticsService
{
    string ServiceID { get; }

    void LogEvent(AnalyticsEvent analyticsEvent);
    void SetUserProperty(string name, string value);
}
