using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The player's trophies and their tier.
public sealed class TrophiesModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly MapViewConfig mapViewConfig = null!;
    [Inject] private readonly AllTrophiesTiersConfig allTrophiesTiersConfig = null!;
    [Inject] private readonly TutorialModel tutorialModel = null!;
    [Inject] private readonly StartOptions startOptions = null!;

    public int CurrentTrophies => playerSaveModel.Trophies;

    /// The first world that is not completed, or the last one; -1 for a map without worlds.
    public int CurrentWorldId => FirstNotCompleted([.. mapViewConfig.Worlds.Select(world => world.MaxTrophies)]);

    /// The same within the current world.
    public int CurrentIslandId
        => CurrentWorldId < 0 ? -1
            : FirstNotCompleted([.. mapViewConfig.Worlds[CurrentWorldId].Islands.Select(island => island.MaxTrophies)]);

    /// The tier's number, from 1. It is 0 before the first tutorial is done, and beyond the last tier.
    public int CurrentTrophyTierLevel => startOptions.Tier ?? (tutorialModel.IsFirstTutorialCompleted
        ? allTrophiesTiersConfig.RegularTiers.ToList().FindIndex(tier => tier.Holds(CurrentTrophies)) + 1
        : 0);

    /// The tier in force: a tutorial tier for each of the first stages, then the tier of the player's trophies.
    public TrophiesTierConfig GetCurrentTrophiesTiers()
    {
        var tutorial = allTrophiesTiersConfig.TutorialTiers.ElementAtOrDefault(playerSaveModel.CurrentStage);
        return tutorial is not null && startOptions is { Match: null, Tier: null } ? tutorial : GetRegularTier();
    }

    /// The tier that the start options or the trophies give, whatever the stage.
    public TrophiesTierConfig GetRegularTier() => startOptions.Tier is { } number
        ? allTrophiesTiersConfig.RegularTiers[number - 1]
        : allTrophiesTiersConfig.GetTrophiesTierConfig(CurrentTrophies);

    /// The trophies for a win or a loss in the current tier.
    public int CurrentTrophiesReward(bool isWin)
        => isWin ? GetCurrentTrophiesTiers().trophiesPerWin : GetCurrentTrophiesTiers().trophiesPerLoose;

    private int FirstNotCompleted(List<int> maxima)
        => maxima.FindIndex(most => CurrentTrophies < most) is >= 0 and var at ? at : maxima.Count - 1;
}

public sealed class TrophiesModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<TrophiesModel>().Shared();
}
