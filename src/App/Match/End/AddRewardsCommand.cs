using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Match;

/// Saves the match's result for the menu to show, and pays the rewards of a victory at once.
public sealed class AddRewardsCommand : KelCommand
{
    [Inject] private readonly GameOverData gameOverData = null!;
    [Inject] private readonly LocalPlayerSaveModel localPlayerSaveModel = null!;
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly EconomyModel economyModel = null!;
    [Inject] private readonly EquipmentModel equipmentModel = null!;
    [Inject] private readonly TutorialEquipmentModel tutorialEquipmentModel = null!;

    public override void Execute()
    {
        var rewards = gameOverData.RewardsData;
        localPlayerSaveModel.RewardsData = rewards;
        localPlayerSaveModel.IsLastGameWon = gameOverData.IsWin;
        if (!gameOverData.IsWin)
            return;
        economyModel.AddCurrency(rewards.CoinsCollected, CurrencyType.Coins, AnalyticsSource.Gameplay);
        foreach (var item in rewards.PickedUpEquipmentItems ?? [])
        {
            AddItem(item);
            playerSaveModel.IncrementDroppedItemsCounter();
        }
        playerSaveModel.CurrentStage++;
    }

    /// A new player's first finds are scripted.
    private void AddItem(DroppedEquipmentData item)
    {
        if (tutorialEquipmentModel.GetNextDefinedItem() is { } scripted)
            equipmentModel.AddSpecificItem(scripted, AnalyticsSource.Tutorial);
        else
            equipmentModel.CreateNewItem(item.EquipmentDropRarity, item.EquipmentDropType, item.EquipmentHeroId, AnalyticsSource.Gameplay);
    }
}
