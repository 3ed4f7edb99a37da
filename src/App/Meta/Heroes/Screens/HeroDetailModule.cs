using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Binds the hero detail screen with its item and merge panels, and the celebrations of heroes.</summary>
public sealed class HeroDetailModule : ContextModule
{
    public override void BindActors()
    {
        BindViewToMediator<HeroDetailScreen, HeroDetailScreenMediator>();
        BindViewToMediator<CurrentHeroDetailInfoView, CurrentHeroDetailInfoMediator>();
        BindViewToMediator<HeroStatsInfoView, HeroStatsInfoMediator>();
        BindViewToMediator<HeroDetailSkillButton, HeroDetailSkillButtonMediator>();
        BindViewToMediator<HeroUpgradeButton, HeroUpgradeButtonMediator>();
        BindViewToMediator<HeroDetailUpgradeCounterView, HeroDetailUpgradeCounterMediator>();
        BindViewToMediator<SelectHeroButton, SelectHeroButtonMediator>();
        BindItemPanel();
        BindMergePanel();
    }

    public override void BindCommands()
    {
        BindSignalToCommand<HeroSelectedSignal, HeroSelectedAnalyticsCommand>();
        BindSignalToCommand<HeroUnlockedSignal, HeroUnlockedAnalyticsCommand>();
        BindSignalToCommand<HeroUnlockedSignal, ShowHeroUnlockedWindowCommand>();
        BindSignalToCommand<HeroUpgradedSignal, HeroUpgradedAnalyticsCommand>();
        BindSignalToCommand<HeroUpgradedSignal, ShowUpgradeHeroWindowCommand>();
    }

    private void BindItemPanel()
    {
        injectionBinder.Bind<ItemHolderClickedSignal>();
        injectionBinder.Bind<HideEquipmentPanelButtonClickedSignal>();
        injectionBinder.Bind<EquipmentPanelShowedSignal>();
        injectionBinder.Bind<EquipmentPanelHiddenSignal>();
        BindViewToMediator<HeroEquipmentHolderButton, HeroEquipmentHolderButtonMediator>();
        BindViewToMediator<HeroEquipmentHolderCounterView, HeroEquipmentHolderCounterMediator>();
        BindViewToMediator<HeroDetailEquipmentPanelView, HeroDetailEquipmentPanelMediator>();
        BindViewToMediator<ItemsHolderView, ItemsHolderMediator>();
        BindViewToMediator<HideEquipmentPanelButton, HideEquipmentPanelButtonMediator>();
        BindViewToMediator<EquipmentPanelOverlayView, EquipmentPanelOverlayMediator>();
    }

    private void BindMergePanel()
    {
        injectionBinder.Bind<CloseMergePanelButtonClickedSignal>();
        injectionBinder.Bind<MergePanelOpenedSignal>();
        injectionBinder.Bind<MergePanelClosedSignal>();
        BindViewToMediator<MergePanelView, MergePanelMediator>();
        BindViewToMediator<ItemSlotView, ItemSlotMediator>();
        BindViewToMediator<MergeItemsButton, MergeItemsButtonMediator>();
        BindViewToMediator<CloseMergePanelButton, CloseMergePanelButtonMediator>();
        BindViewToMediator<MergePanelShadowBgView, MergePanelShadowBgMediator>();
    }
}
