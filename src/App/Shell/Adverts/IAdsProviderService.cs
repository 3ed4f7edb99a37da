namespace Cairnfall.App.Shell;

/// <summary>Shows the adverts of one provider, by placement.</summary>
public interface IAdsProviderService
{
    event Action? BannerStateChanged;

    /// <summary>Called once for each advert that TryShowAd accepted.</summary>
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
