using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Hands every event to all services, except those that the event excludes.
public sealed class AnalyticsModel : IAnalyticsService, IInjected
{
    private const string ABGroup = "ABGroup";

    [Inject] private readonly IRemoteConfigService remoteConfigService = null!;
    [Inject] private readonly IRemoteValues remoteValues = null!;

    private readonly List<IAnalyticsService> services = [];

    public string ServiceID => nameof(AnalyticsModel);

    public void AddService(IAnalyticsService service) => services.Add(service);

    public void LogEvent(AnalyticsEvent analyticsEvent)
    {
        var parameters = string.Concat(analyticsEvent.Parameters.Select(one => $"{one.Key}={one.Value}\n"));
        Show.Log.Info($"[Analytics] Logging analytics event: {analyticsEvent.Name}\n{parameters}");
        foreach (var service in services)
        {
            if (!analyticsEvent.ExcludedServices.Contains(service.ServiceID))
                service.LogEvent(analyticsEvent);
        }
    }

    public void SetUserProperty(string name, string value) => services.ForEach(service => service.SetUserProperty(name, value));

    void IInjected.OnInjected() => remoteConfigService.OnChanged += ReportGroup;

    private void ReportGroup()
        => SetUserProperty(ABGroup, remoteValues.SourceOf(ABGroup) == ValueSource.Remote ? remoteValues.Get(ABGroup).Trim() : "Default");
}
