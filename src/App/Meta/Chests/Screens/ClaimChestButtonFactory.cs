using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Hands out the chest buttons of the map, the trophy road and the pass. A button stands in the middle of its parent.</summary>
public sealed class ClaimChestButtonFactory : KelFactory<ClaimChestButtonView>
{
    [Inject] private readonly MapChestsConfig mapChestsConfig = null!;
    [Inject] private readonly BattlePassChestsConfig battlePassChestsConfig = null!;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly TrophiesModel trophiesModel = null!;
    [Inject] private readonly TrophyRoadModel trophyRoadModel = null!;
    [Inject] private readonly ChestIconConfig chestIconConfig = null!;

    public ClaimChestButtonView CreateChestButtonForIsland(int worldId, int islandId, Rect parent)
    {
        var chest = ChestData.MapChestData(mapChestsConfig.GetChestReward(worldId, islandId), worldId, islandId);
        return Create(chest, trophiesModel.IsIslandCompleted(worldId, islandId), parent);
    }

    public ClaimChestButtonView CreateChestButtonForBattlePass(int tierIndex, bool isPremium, bool isAvailable, Rect parent)
    {
        var chest = ChestData.BattlePassChestData(battlePassChestsConfig.GetChestReward(tierIndex, isPremium), isPremium, tierIndex);
        return Create(chest, isAvailable, parent);
    }

    /// <summary>The button opens the oldest chest that is still unclaimed; the road asks for a new button after each.</summary>
    public ClaimChestButtonView CreateChestButtonForTrophyRoad(Rect parent, int tier)
    {
        var index = int.Min(tier, playerSaveModel.TrophyRoadClaimedChestIndex + 1);
        return Create(ChestData.MapTrophyRoadData(mapChestsConfig.TrophyRoadChest, index), trophyRoadModel.AnyChestToOpen(tier), parent);
    }

    private ClaimChestButtonView Create(ChestData chest, bool isAvailable, Rect parent)
    {
        var button = GetInstance(parent.Object);
        button.Initialize(chest, isAvailable, playerSaveModel.IsChestOpened(chest.SaveInfo), chestIconConfig.GetIcon);
        return button;
    }
}
