using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// The player's trophies and their tier.
public sealed partial class TrophiesModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly MapViewConfig mapViewConfig = null!;

    public int CurrentTrophies => playerSaveModel.Trophies;

    /// The first world that is not completed, or the last one; -1 for a map without worlds.
    public int CurrentWorldId => FirstNotCompleted([.. mapViewConfig.Worlds.Select(world => world.MaxTrophies)]);

    /// The same within the current world.
    public int CurrentIslandId => CurrentWorldId < 0
        ? -1
        : FirstNotCompleted([.. mapViewConfig.Worlds[CurrentWorldId].Islands.Select(island => island.MaxTrophies)]);

    private int FirstNotCompleted(List<int> maxima)
        => maxima.FindIndex(most => CurrentTrophies < most) is >= 0 and var at ? at : maxima.Count - 1;
}

public sealed class TrophiesModule : ContextModule
{
    public override void BindActors() => injectionBinder.Bind<TrophiesModel>().Shared();
}
