using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

public sealed partial class TrophiesModel
{
    [Inject] private readonly AllTrophiesTiersConfig allTrophiesTiersConfig = null!;
    [Inject] private readonly TutorialModel tutorialModel = null!;
    [Inject] private readonly StartOptions startOptions = null!;

    /// The tier's number, from 1. It is 0 before the first tutorial is done, and beyond the last tier.
    public int CurrentTrophyTierLevel => startOptions.Tier ?? (tutorialModel.IsFirstTutorialCompleted
        ? allTrophiesTiersConfig.RegularTiers.ToList().FindIndex(tier => tier.Holds(CurrentTrophies)) + 1
        : 0);

    /// The tier in force: a tutorial tier for each of the first stages, then the tier of the player's trophies.
    public TrophiesTierConfig CurrentTier
        => startOptions is { Match: null, Tier: null }
            ? allTrophiesTiersConfig.TutorialTiers.ElementAtOrDefault(playerSaveModel.CurrentStage) ?? RegularTier
            : RegularTier;

    /// The tier that the start options or the trophies give, whatever the stage.
    public TrophiesTierConfig RegularTier => startOptions.Tier is { } number
        ? allTrophiesTiersConfig.RegularTiers[number - 1]
        : allTrophiesTiersConfig.GetTrophiesTierConfig(CurrentTrophies);

    /// The trophies for a win or a loss in the current tier.
    public int CurrentTrophiesReward(bool isWin) => isWin ? CurrentTier.trophiesPerWin : CurrentTier.trophiesPerLoose;
}
