using Cairnfall.Sim;

namespace Cairnfall.App.Meta;

public sealed partial class TrophiesModel
{
    /// <summary>The tier's number, from 1. It is 0 before the first tutorial is done.</summary>
    public int CurrentTrophyTierLevel
        => startOptions.ForcedTier ?? (tutorialModel.IsFirstTutorialCompleted ? allTrophiesTiersConfig.GetLevel(CurrentTrophies) : 0);

    /// <summary>The tier in force, or for a save with a negative stage the tier of its trophies.</summary>
    public TrophiesTierConfig CurrentTier => GetCurrentTrophiesTiers() ?? RegularTier;

    /// <summary>The tier that the start options or the trophies give, whatever the stage.</summary>
    public TrophiesTierConfig RegularTier
        => startOptions.ForcedTier is { } number ? allTrophiesTiersConfig.RegularTiers[number - 1] : GetTrophiesTierConfig(CurrentTrophies);

    public long CurrentMaxEnergy => GetCurrentTrophiesTiers()?.maxEnergy ?? 1;
    public long CurrentEnergyPlayCost => GetCurrentTrophiesTiers()?.energyPlayCost ?? 1;
    public long CurrentEnergyPerRefill => GetCurrentTrophiesTiers()?.energyPerRefill ?? 1;

    public float CurrentEnergyRefillTimerMinutes
        => GetCurrentTrophiesTiers()?.energyRefillTimerMinutes * energyABConfig.energyRefillModifier ?? 1;

    /// <summary>A tutorial tier for each of the first stages, then the tier of the player's trophies. Null for a negative stage.</summary>
    public TrophiesTierConfig? GetCurrentTrophiesTiers()
        => !startOptions.SkipsMenu && playerSaveModel.CurrentStage < GetTutorialTrophiesTierConfigList().Count
            ? GetTutorialTrophiesTierConfig(playerSaveModel.CurrentStage)
            : RegularTier;

    public TrophiesTierConfig GetTrophiesTierConfig(int trophies) => allTrophiesTiersConfig.GetTrophiesTierConfig(trophies);
    public IReadOnlyList<TutorialTrophiesTierConfig> GetTutorialTrophiesTierConfigList() => allTrophiesTiersConfig.TutorialTiers;

    public TutorialTrophiesTierConfig? GetTutorialTrophiesTierConfig(int stage)
        => GetTutorialTrophiesTierConfigList().ElementAtOrDefault(stage);

    /// <summary>The trophies for a win or a loss in the current tier.</summary>
    public int CurrentTrophiesReward(bool isWin) => isWin ? CurrentTier.trophiesPerWin : CurrentTier.trophiesPerLoose;

    public List<NpcId> GetUnlockedNPCs(int trophies) => GetUnlockedNPCs(GetTrophiesTierConfig(trophies));

    /// <summary>The enemies of the tier that no earlier tier has.</summary>
    public List<NpcId> GetUnlockedNPCs(TrophiesTierConfig tier)
    {
        var known = allTrophiesTiersConfig.OrderedConfigs.TakeWhile(other => other != tier).SelectMany(other => other.possibleNpcs);
        return tier.possibleNpcs.FindAll(kind => !known.Contains(kind));
    }
}
