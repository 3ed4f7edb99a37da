namespace Cairnfall.App.Shell;

/// <summary>Every request for an advert goes through this model.</summary>
public interface IAdsModel
{
    bool IsBannerShown { get; }

    /// <summary>The player has paid to remove interstitials and banners. Rewarded adverts are still offered.</summary>
    bool NoAds { get; }

    void Init();

    /// <summary>With ignoreFill only the rules count, not whether the provider has an advert.</summary>
    bool CanShow(string placement, bool ignoreFill = false);

    /// <summary>False: nothing is shown, and no AdCompleteSignal follows.</summary>
    bool TryShowAd(string placement);

    /// <summary>Shows or hides the banner, now and whenever the rules change, until it is called for another placement.</summary>
    void HandleBanner(string placement);
    void RemoveAds();
    void IncrementLevelCounter();

    /// <summary>In pixels.</summary>
    float GetBannerHeight();
}
