using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// Trophies measure how far somebody has come on the road.
public sealed class TrophiesModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;

    public int CurrentTrophies => playerSaveModel.Trophies;

    /// Everybody plays in the first one.
    public TrophiesTierConfig CurrentTier => AppContent.Get<TrophiesTierConfig>("tiers/1");

    /// What a match brings now.
    public int CurrentTrophiesReward(bool isWin) => isWin ? CurrentTier.trophiesPerWin : CurrentTier.trophiesPerLoose;
}

public sealed class TrophiesModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<TrophiesModel>().Shared();
}
