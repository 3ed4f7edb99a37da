using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// What an advert and a purchase bring in energy.
public sealed class EnergyOffersConfig : AbstractConfig
{
    public float energyRewardFromAd = 15, energyRewardFromGems = 25, gemCost = 20;

    /// Added to both rewards for each tier level; the sum is rounded down.
    public float trophiesMultiplier;
    public float timeBetweenAdsHours = 1;

    public long EnergyRewardFromAd => (long)energyRewardFromAd;
    public long EnergyRewardFromGems => (long)energyRewardFromGems;
    public long GemCost => (long)gemCost;
}

/// The energy's part in the progression test.
public sealed class EnergyABConfig : AbstractConfig
{
    /// Multiplies the tier's minutes between two refills.
    public float energyRefillModifier = 1;
}
