namespace Cairnfall.App.Shell;

/// <summary>Unset: no answer yet. Empty: the installation did not come from this service.</summary>
public enum AttributionServiceStatus { Unset, Empty, Valid, Error }

/// <summary>One party that may know where this installation came from.</summary>
public interface IAttributionService
{
    Action<IAttributionService>? ResponseReady { get; set; }
    AttributionServiceStatus Status { get; }
    string InstallSource { get; }

    void Initialize();
}

/// <summary>Asks the social service for the link that led to this installation.</summary>
public sealed class DeepLinkAttributionService(ISocialService social) : IAttributionService
{
    public Action<IAttributionService>? ResponseReady { get; set; }
    public AttributionServiceStatus Status { get; private set; }
    public string InstallSource => Status == AttributionServiceStatus.Valid ? InstallSourceName.SocialAds : "";

    public void Initialize()
    {
        AppLog.Log(social.IsInitialized ? "[Attribution] Social service already initialized." : "[Attribution] Initialize social service.");
        if (social.IsInitialized)
            Activate();
        else
            social.Start(Activate);
    }

    private void Activate()
    {
        if (!social.IsInitialized)
        {
            AppLog.LogError("[Attribution] Failed to initialize social service.");
            Report(AttributionServiceStatus.Error);
            return;
        }
        social.Activate();
        social.FetchDeferredLink(link
            => Report(link?.Contains("origin") == true ? AttributionServiceStatus.Valid : AttributionServiceStatus.Empty));
    }

    private void Report(AttributionServiceStatus status)
    {
        Status = status;
        ResponseReady?.Invoke(this);
    }
}
