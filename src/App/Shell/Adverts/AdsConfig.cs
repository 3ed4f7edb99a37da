namespace Cairnfall.App.Shell;

/// <summary>Which placements show which kind of advert, and how rare interstitials are. Times are in seconds.</summary>
public sealed class AdsConfig : AbstractConfig
{
    public const string ReviveHero = "ReviveHero", DailyEnergyDeal = "DailyEnergyDeal";
    public const string DailyDeal = "DailyDeal", ReloadDailyDeals = "ReloadDailyDeals";

    public float timeBeforeFirstAd, timeBetweenAds;
    public int levelsBeforeFirstAd, levelsBetweenAds;
    public string noAdsProductId = "";
    public List<string> enabledInterstitialPlacements = [];
    public List<string> enabledRewardedPlacements = [ReviveHero, DailyEnergyDeal, DailyDeal, ReloadDailyDeals];
    public string enabledBannerPlacement = "";

    public bool IsRewarded(string placement) => placement.Length > 0 && enabledRewardedPlacements.Contains(placement);
    public bool IsInterstitial(string placement) => placement.Length > 0 && enabledInterstitialPlacements.Contains(placement);
    public bool IsBanner(string placement) => placement.Length > 0 && placement == enabledBannerPlacement;

    /// <summary>An unknown placement counts as an interstitial.</summary>
    public AdType Type(string placement)
        => IsBanner(placement) ? AdType.Banner
            : !IsInterstitial(placement) && IsRewarded(placement) ? AdType.Rewarded
            : AdType.Interstitial;

    /// <summary>With a banner configured, every placement is enabled.</summary>
    public bool IsPlacementEnabled(string placement)
        => enabledBannerPlacement.Length > 0 || IsInterstitial(placement) || IsRewarded(placement);
}

/// <summary>The names under which the advertising service knows this game. The stand-in needs no key.</summary>
public sealed class AdsProviderConfig : AbstractConfig
{
    public string appID = "";
    public List<AdPlacementData> placements = [];

    /// <summary>An empty unit switches its kind of advert off.</summary>
    public string interstitialUnit = "", rewardedUnit = "rewarded", bannerUnit = "";

    /// <summary>A placement without an entry goes by its own name.</summary>
    public string GetPlacementId(string placement) => placements.Find(entry => entry.Placement == placement)?.Id ?? placement;
}

public sealed record AdPlacementData(string Placement, string Id);
