namespace Cairnfall.App.Shell;

/// Every request for an advert goes through this model.
public interface IAdsModel
{
    bool IsBannerShown { get; }

    /// The player has bought off interstitials and banners. Rewarded adverts are still offered.
    bool NoAds { get; }

    void Init();

    /// With ignoreFill only the rules count, not whether the provider has an advert.
    bool CanShow(string placement, bool ignoreFill = false);

    /// False: nothing is shown, and no AdCompleteSignal follows.
    bool TryShowAd(string placement);

    void HandleBanner(string placement);
    void RemoveAds();
    void IncrementLevelCounter();

    /// In pixels.
    float GetBannerHeight();
}
