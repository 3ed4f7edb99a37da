using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

/// The rewards and difficulty of matches in one trophy tier.
public sealed class TrophiesTierConfig : ConfigAsset
{
    public int trophiesPerWin;
    public int trophiesPerLoose;
    public Difficulty difficulty = new();

    public int maxEnergy, energyPerRefill, energyPlayCost;
    public float energyRefillTimerMinutes;
}
