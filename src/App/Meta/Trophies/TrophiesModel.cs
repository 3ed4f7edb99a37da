using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The player's trophies and their tier.
public sealed class TrophiesModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;

    public int CurrentTrophies => playerSaveModel.Trophies;

    /// Every player is in the first tier.
    public TrophiesTierConfig CurrentTier => AppContent.Get<TrophiesTierConfig>("tiers/1");

    /// The trophies for a win or a loss in the current tier.
    public int CurrentTrophiesReward(bool isWin) => isWin ? CurrentTier.trophiesPerWin : CurrentTier.trophiesPerLoose;
}

public sealed class TrophiesModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<TrophiesModel>().Shared();
}
