using Cairnfall.App.MatchUi;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// Binds the items for the whole run: menu, matches and tutorial.
public sealed class EquipmentModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<EquipmentModel>().Shared();
        injectionBinder.Bind<ItemsFactory>().Shared();
        injectionBinder.Bind<ItemMergeModel>().Shared();
        injectionBinder.BindFromScenes<ItemPickupCardFactory>().Shared();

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
    }

    public override void BindCommands()
    {
        BindSignalToCommand<ItemsMergedSignal, ItemsMergedAnalyticsCommand>();
        BindSignalToCommand<ItemCreatedSignal, ItemReceivedAnalyticsCommand>();
        BindSignalToCommand<EquipItemButtonClickedSignal, ItemEquippedAnalyticsCommand>();
    }
}
