using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// Binds the equipment screen and the main menu's button to it.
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
