using Cairnfall.App.Meta;
using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Robot;

/// <summary>Opens the chests of finished islands and of the trophy road.</summary>
internal sealed class OpenMapChests : Chore
{
    [Inject] private readonly MapViewConfig map = null!;
    [Inject] private readonly TrophiesModel trophies = null!;
    [Inject] private readonly TrophyRoadModel road = null!;
    [Inject] private readonly PlayerSaveModel player = null!;

    public override bool IsDue => road.CalculateTrophyRoadData().ChestsToOpen > 0 || Enumerable.Range(0, map.WorldCount).Any(HasChest);

    public override IEnumerable<Step> Steps()
    {
        yield return Press<ShowMapButton>();
        while (IsDue)
            yield return Press<ClaimChestButtonView>(chest => chest.ChestState == ChestState.Closed);
    }

    private bool HasChest(int world) => Enumerable.Range(0, map.GetIslandCount(world))
        .Any(island => trophies.IsIslandCompleted(world, island) && !player.IsChestOpened(new(ChestSource.Map, world, island)));
}
