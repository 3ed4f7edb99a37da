using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// <summary>What an advert and a purchase bring in energy.</summary>
public sealed class EnergyOffersConfig : AbstractConfig
{
    public float energyRewardFromAd = 15, energyRewardFromGems = 25, gemCost = 20;

    /// <summary>Added to both rewards for each tier level; the whole bonus is rounded down.</summary>
    public float trophiesMultiplier;
    public float timeBetweenAdsHours = 1;

    public long EnergyRewardFromAd => (long)energyRewardFromAd;
    public long EnergyRewardFromGems => (long)energyRewardFromGems;
    public long GemCost => (long)gemCost;
}

/// <summary>The energy's part in the progression test.</summary>
public sealed class EnergyABConfig : AbstractConfig
{
    /// <summary>Multiplies the tier's minutes between two refills.</summary>
    public float energyRefillModifier = 1;
}
