using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

public sealed class MapScreenMediator : KelMediator<MapScreen>
{
    [Inject] private readonly IslandFactory islandFactory = null!;
    [Inject] private readonly ClaimChestButtonFactory chestButtonFactory = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;
    [Inject] private readonly ToggleQuestsPanelSignal toggleQuestsPanelSignal = null!;
    [Inject] private readonly FocusModel focusModel = null!;

    private List<IslandView> islands = [];
    private KelButton? followed;

    public override void OnRegister()
    {
        toggleQuestsPanelSignal.AddListener(view.AnimateViewportSize, this);
        islands = islandFactory.GetIslands(view.IslandContainer);
        view.Initialize(islands);
        foreach (var island in islands)
            chestButtonFactory.CreateChestButtonForIsland(island.WorldId, island.IslandId, island.RewardChestTransform);
        if (trophiesModel.IsLastIslandCompleted)
            view.ScrollToEnd(animate: false);
        else
            view.ScrollTo(trophiesModel.CalculateCurrentIslandIndex(), animate: false);
    }

    /// Keys that walk from chest to chest bring the whole island to the middle, not only its chest into view.
    public override void OnUpdate()
    {
        if (focusModel.Focused == followed)
            return;
        followed = focusModel.Focused;
        if (!focusModel.IsSteered || view.IsScrollLocked || followed?.Object.GetAbove<MapPlaceView>() is not { } place)
            return;
        view.ScrollTo(place is IslandView island ? islands.IndexOf(island) : islands.Count, animate: true);
    }
}
