using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Binds the equipment screen and the main menu's button to it.</summary>
public sealed class EquipmentScreenModule : ContextModule
{
    public override void BindActors()
    {
        injectionBinder.Bind<EquipmentTabButtonClickedSignal>();
        injectionBinder.Bind<EquipmentTabChangedSignal>();
        injectionBinder.Bind<AddItemToMergeSlotSignal>();
        BindViewToMediator<EquipmentTabButton, EquipmentTabButtonMediator>();
        BindViewToMediator<EquipmentTabView, EquipmentTabMediator>();
        BindViewToMediator<EquipmentTabCounterView, EquipmentTabCounterMediator>();
        BindViewToMediator<ShowEquipmentButton, ShowEquipmentButtonMediator>();
        BindViewToMediator<ShowEquipmentCounterView, ShowEquipmentCounterMediator>();
    }
}
