namespace Cairnfall.App.Shell;

/// Shows the adverts of one provider, by placement.
public interface IAdsProviderService
{
    event Action? BannerStateChanged;

    /// Called once for each advert that TryShowAd accepted.
    Action<AdResultData>? OnAdComplete { get; set; }

    bool IsBannerShown { get; }
    bool ShouldRefreshBanner { get; }
    string ProviderID { get; }

    void Init();
    bool IsAdReady(string placement);
    bool TryShowAd(string placement);
    void HideBanner();
    float GetBannerHeightDP();
}
