using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta.Screens;

public sealed class HideEquipmentPanelButtonClickedSignal : KelSignal;

public sealed class CloseMergePanelButtonClickedSignal : KelSignal;

public sealed class HideEquipmentPanelButton : KelButton;

public sealed class HideEquipmentPanelButtonMediator : KelButtonMediator<HideEquipmentPanelButton>
{
    [Inject] private readonly HideEquipmentPanelButtonClickedSignal clickedSignal = null!;

    protected override void OnClick() => clickedSignal.Dispatch();
}

public sealed class CloseMergePanelButton : KelButton;

public sealed class CloseMergePanelButtonMediator : KelButtonMediator<CloseMergePanelButton>
{
    [Inject] private readonly CloseMergePanelButtonClickedSignal clickedSignal = null!;

    protected override void OnClick() => clickedSignal.Dispatch();
}

/// Lies behind the open item panel; a click on it closes the panel.
public sealed class EquipmentPanelOverlayView : KelButton;

public sealed class EquipmentPanelOverlayMediator : KelButtonMediator<EquipmentPanelOverlayView>
{
    [Inject] private readonly EquipmentPanelShowedSignal equipmentPanelShowedSignal = null!;
    [Inject] private readonly EquipmentPanelHiddenSignal equipmentPanelHiddenSignal = null!;
    [Inject] private readonly HideEquipmentPanelButtonClickedSignal hideButtonClickedSignal = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        view.Object.Active = false;
        equipmentPanelShowedSignal.AddListener(() => view.Object.Active = true, this);
        equipmentPanelHiddenSignal.AddListener(() => view.Object.Active = false, this);
    }

    protected override void OnClick() => hideButtonClickedSignal.Dispatch();
}
