namespace Cairnfall.App.Shell;

/// Never has an advert.
public sealed class NoAdsModel : IAdsModel
{
    public bool IsBannerShown => false;
    public bool NoAds => true;

    public void Init() { }
    public bool CanShow(string placement, bool ignoreFill = false) => false;
    public bool TryShowAd(string placement) => false;
    public void HandleBanner(string placement) { }
    public void RemoveAds() { }
    public void IncrementLevelCounter() { }
    public float GetBannerHeight() => 0;
}
