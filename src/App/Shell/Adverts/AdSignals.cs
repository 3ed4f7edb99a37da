namespace Cairnfall.App.Shell;

public enum AdType { Interstitial, Rewarded, Banner }

public enum AdResult { Finished, Skipped, Failed }

public sealed record AdShowData(AdType AdType, string Placement, string Provider);

public sealed record AdResultData(AdType AdType, string Placement, AdResult Result, string Provider);

/// <summary>An advert was asked for, whether or not it can be shown.</summary>
public sealed class TryShowAdSignal : KelSignal<AdShowData>;

/// <summary>The provider has accepted the request: an advert covers the screen.</summary>
public sealed class AdShownSignal : KelSignal<AdShowData>;

/// <summary>The advert is gone. It comes exactly once for each advert shown; listeners compare the placement themselves.</summary>
public sealed class AdCompleteSignal : KelSignal<AdResultData>;

public sealed class AdsRemovedSignal : KelSignal;

/// <summary>Carries whether the banner is shown now.</summary>
public sealed class BannerConfiguredSignal : KelSignal<bool>;
