using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Binds the items for the whole run: menu, matches and tutorial.</summary>
public sealed class EquipmentModule : ContextModule
{
    /// <summary>The parent must outlive every scene.</summary>
    public static void CreateFactories(SceneObject parent)
    {
        new SceneObject("ItemCards", parent).Add(new ItemViewFactory { Template = new("Item", ItemView.Build) });
        new SceneObject("ItemTooltips", parent).Add(new ItemTooltipFactory { Template = new("ItemTooltip", ItemTooltipView.Build) });
        new SceneObject("ItemTooltipEffects", parent)
            .Add(new ItemTooltipEffectsFactory { Template = new("Line", ItemTooltipEffectDescriptionView.Build) });
    }

    public override void BindActors()
    {
        injectionBinder.Bind<EquipmentModel>().Shared();
        injectionBinder.Bind<ItemsFactory>().Shared();
        injectionBinder.Bind<ItemMergeModel>().Shared();
        injectionBinder.Bind<ItemTooltipModel>().Shared();
        injectionBinder.Bind<ItemSoundsModel>().Shared();
        injectionBinder.BindFromScenes<ItemViewFactory>().Shared();
        injectionBinder.BindFromScenes<ItemPickupCardFactory>().Shared();
        injectionBinder.BindFromScenes<ItemTooltipFactory>().Shared();
        injectionBinder.BindFromScenes<ItemTooltipEffectsFactory>().Shared();

        injectionBinder.Bind<ItemCreatedSignal>().Shared();
        injectionBinder.Bind<ItemEquippedSignal>().Shared();
        injectionBinder.Bind<ItemUnEquippedSignal>().Shared();
        injectionBinder.Bind<ItemSeenSignal>().Shared();
        injectionBinder.Bind<ItemsMergedSignal>().Shared();
        injectionBinder.Bind<ItemAddedForMergeSignal>().Shared();
        injectionBinder.Bind<ItemRemovedFromMergeSignal>().Shared();
        injectionBinder.Bind<EquipItemButtonClickedSignal>().Shared();
        injectionBinder.Bind<UnEquipItemButtonClickedSignal>().Shared();
        injectionBinder.Bind<AddItemToMergeButtonClickedSignal>().Shared();
        injectionBinder.Bind<RemoveItemFromMergeButtonClickedSignal>().Shared();
        injectionBinder.Bind<ItemViewClickedSignal>().Shared();
        injectionBinder.Bind<ItemViewHoldSignal>().Shared();
        injectionBinder.Bind<ItemTooltipShowedSignal>().Shared();

        BindViewToMediator<ItemView, ItemMediator>();
        BindViewToMediator<ItemCardCounterView, ItemCardCounterMediator>();
        BindViewToMediator<ItemTooltipView, ItemTooltipMediator>();
        BindViewToMediator<ItemTooltipTriggerView, ItemTooltipTriggerMediator>();
        BindViewToMediator<ItemTooltipEquipButton, ItemTooltipButtonMediator<EquipItemButtonClickedSignal>>();
        BindViewToMediator<ItemTooltipUnEquipButton, ItemTooltipButtonMediator<UnEquipItemButtonClickedSignal>>();
        BindViewToMediator<ItemTooltipMergeButton, ItemTooltipButtonMediator<AddItemToMergeButtonClickedSignal>>();
        BindViewToMediator<ItemTooltipRemoveMergeButton, ItemTooltipButtonMediator<RemoveItemFromMergeButtonClickedSignal>>();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<AddItemToMergeButtonClickedSignal, AddItemToMergeSlotCommand>();
        BindSignalToCommand<ItemViewClickedSignal, ShowItemTooltipCommand>();
        BindSignalToCommand<ItemViewHoldSignal, HoldAddToMergeOrEquipItemCommand>();
        BindSignalToCommand<ItemsMergedSignal, ShowMergeItemsWindowCommand>();
        BindSignalToCommand<ItemsMergedSignal, ItemsMergedAnalyticsCommand>();
        BindSignalToCommand<ItemCreatedSignal, ItemReceivedAnalyticsCommand>();
        BindSignalToCommand<EquipItemButtonClickedSignal, ItemEquippedAnalyticsCommand>();
    }
}
