using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed partial class TrophiesModel
{
    [Inject] private readonly EnergyABConfig energyABConfig = null!;

    public long CurrentMaxEnergy => CurrentTier.maxEnergy;
    public long CurrentEnergyPlayCost => CurrentTier.energyPlayCost;
    public long CurrentEnergyPerRefill => CurrentTier.energyPerRefill;
    public float CurrentEnergyRefillTimerMinutes => CurrentTier.energyRefillTimerMinutes * energyABConfig.energyRefillModifier;
}
