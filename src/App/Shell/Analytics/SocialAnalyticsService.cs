namespace Cairnfall.App.Shell;

/// <summary>Sends events to the social service. Those logged before it is initialised go out with the first event after that.</summary>
public sealed class SocialAnalyticsService(ISocialService social) : IAnalyticsService
{
    public const string Id = "SocialAnalytics";

    private readonly Queue<AnalyticsEvent> eventQueue = [];

    public string ServiceID => Id;

    public void LogEvent(AnalyticsEvent analyticsEvent)
    {
        eventQueue.Enqueue(analyticsEvent);
        while (social.IsInitialized && eventQueue.TryDequeue(out var next))
            social.LogEvent(next.Name, next.Parameters);
    }

    /// <summary>The social service has no user properties.</summary>
    public void SetUserProperty(string name, string value) { }
}
