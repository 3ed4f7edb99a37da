using Cairnfall.App.Save;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// Puts an item into the merge; the first one opens the merge panel. Only the hero detail screen has one.
public sealed class AddItemToMergeSlotCommand : KelCommand
{
    [Inject] private readonly int itemId = 0;
    [Inject] private readonly ItemMergeModel itemMergeModel = null!;
    [Inject] private readonly WindowModel windowModel = null!;

    public override void Execute()
    {
        if (windowModel.GetTop() is not HeroDetailScreen screen || !itemMergeModel.Accepts(itemId))
            return;
        if (!itemMergeModel.MergingActive)
            screen.MergePanelView.ShowMerge();
        itemMergeModel.MergingActive = true;
        itemMergeModel.AddItemToMerge(itemId);
    }
}

/// A held card goes into or out of the open merge; without a merge it is put on or taken off.
public sealed class HoldAddToMergeOrEquipItemCommand : KelCommand
{
    [Inject] private readonly ItemView itemView = null!;
    [Inject] private readonly ItemMergeModel itemMergeModel = null!;
    [Inject] private readonly EquipmentModel equipmentModel = null!;
    [Inject] private readonly WindowModel windowModel = null!;
    [Inject] private readonly AddItemToMergeButtonClickedSignal addToMergeSignal = null!;
    [Inject] private readonly RemoveItemFromMergeButtonClickedSignal removeFromMergeSignal = null!;
    [Inject] private readonly EquipItemButtonClickedSignal equipSignal = null!;
    [Inject] private readonly UnEquipItemButtonClickedSignal unEquipSignal = null!;

    public override void Execute()
    {
        if (windowModel.GetTop() is HeroDetailScreen)
            ChooseAction(itemView.Id)?.Dispatch(itemView.Id);
    }

    private KelSignal<int>? ChooseAction(int itemId)
    {
        if (!itemMergeModel.MergingActive)
            return equipmentModel.IsItemEquipped(itemId) ? unEquipSignal : equipSignal;
        if (itemMergeModel.CheckIfItemIsInMergePanel(itemId))
            return removeFromMergeSignal;
        return itemMergeModel.AreMergeSlotsFull || itemView.Rarity == Rarity.Infinite ? null : addToMergeSignal;
    }
}
