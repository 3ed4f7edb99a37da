using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// <summary>The scripted parts of the tutorial. Each entry is a factory, so a list that starts again has fresh checkpoints.</summary>
public static partial class TutorialCheckpointsOrder
{
    public static Func<ITutorialCheckpoint>[] OpenChestCheckpoints() =>
    [
        () => new PlayTrophiesAnimation(),
        () => new WaitForTrophiesAnimEnd(),
        () => new SaveValidateBeforeOpenChest(),
        () => new OpenWindow<ShowMapButton, MapScreen>().TurnHandUpsideDown().ShowTip(OpenChestTutorialTipId.InitialTip),
        () => new ClickChest().ShowTip(OpenChestTutorialTipId.OpenChest),
        () => new WaitForCloseClaimRewardsWindow().HideTip(withAnim: true),
        () => new CloseMapScreen(),
    ];

    /// <summary>The hero select screen closes by itself, so one back button leads home.</summary>
    public static Func<ITutorialCheckpoint>[] UpgradeHeroCheckpoints() =>
    [
        () => new ClickButton<ShowHeroesButton>().ShowTip(UpgradeHeroTutorialTipId.InitialTip),
        () => new ChooseHero().HideTip(withAnim: true),
        () => new ClickButton<HeroUpgradeButton>(),
        () => new WaitForCloseHeroUpgradeWindow().ShowTip(UpgradeHeroTutorialTipId.AfterUpgradeTip).HideTipAfterCheckPoint(withAnim: true),
        () => new ClickButton<CloseWindowButton>(),
    ];

    public static Func<ITutorialCheckpoint>[] PlayThirdGame() =>
    [
        () => new ClickButton<ShowMapButton>().TurnHandUpsideDown().ShowTip(PlayThirdGameTutorialTipId.InitialTip),
        () => new ClickButton<PlayButton>().TurnHandUpsideDown().HideTipAfterCheckPoint(withAnim: false),
    ];

    public static Func<ITutorialCheckpoint>[] EquipItemOnCurrentHeroCheckpoints() =>
    [
        () => new WaitForHideAllWindows(),
        () => new ClickItemHolderButtonOnMainMenu().ShowTip(EquipItemTutorialTipId.InitialTip),
        () => new ClickItemButtonToShowTooltip(),
        ClickWear,
    ];

    public static Func<ITutorialCheckpoint>[] EquipItemOnOtherHeroCheckpoints() =>
    [
        () => new WaitForHideAllWindows(),
        () => new ClickButton<ShowHeroesButton>().ShowTip(EquipItemTutorialTipId.InitialTip),
        () => new ChooseHeroToEquipItem(),
        () => new ClickItemHolderButtonOnHeroDetails(),
        () => new ClickItemButtonToShowTooltip().HideTip(withAnim: true),
        ClickWear,
    ];

    public static Func<ITutorialCheckpoint>[] MergeItemsOnCurrentHeroCheckpoints() =>
    [
        () => new WaitForHideAllWindows(),
        () => new ClickItemHolderButtonOnMainMenuMerge().ShowTip(MergeItemTutorialTipId.InitialTip),
        .. MergeOnHeroScreen(),
    ];

    public static Func<ITutorialCheckpoint>[] MergeItemsOnOtherHeroCheckpoints() =>
    [
        () => new WaitForHideAllWindows(),
        () => new ClickButton<ShowHeroesButton>().ShowTip(MergeItemTutorialTipId.InitialTip),
        () => new ChooseHeroToMergeItems(),
        .. MergeOnHeroScreen(),
    ];

    private static ITutorialCheckpoint ClickWear()
        => new ClickButton<ItemTooltipEquipButton>().ShowTip(EquipItemTutorialTipId.EquipTip).HideTipAfterCheckPoint(withAnim: true);

    private static Func<ITutorialCheckpoint>[] MergeOnHeroScreen() =>
    [
        () => new ClickHeroEquipmentHolderButton(),
        () => new PickItemToMerge().SkipIfEquipped(),
        () => new ClickButton<ItemTooltipMergeButton>().ShowTip(MergeItemTutorialTipId.MergeTip),
        () => new PickItemToMerge(),
        () => new ClickButton<ItemTooltipMergeButton>(),
        () => new PickItemToMerge(),
        () => new ClickButton<ItemTooltipMergeButton>(),
        () => new ClickButton<MergeItemsButton>().HideTip(withAnim: true),
        () => new WaitForHideWindow<MergeItemsWindow>(),
        () => new ClickButton<CloseMergePanelButton>().ShowTip(MergeItemTutorialTipId.TutorialEnd).HideTipAfterCheckPoint(withAnim: true),
    ];
}
