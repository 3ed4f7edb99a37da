using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Tells the player something; one button answers.</summary>
public sealed class UniversalPopupWindow : PopupWindow
{
    [Inject] private readonly WindowModel windowModel = null!;

    private KelButton okButton = null!;
    private SceneObject loadingIndicator = null!;
    private UniversalPopupSettings settings = new();
    private bool clickHandled;

    public void Setup(UniversalPopupSettings newSettings)
    {
        settings = newSettings;
        YieldsToScreens = settings.YieldsToScreens;
        Write(settings.Title, settings.Message, settings.CloseButtonEnabled, settings.SortingOrder);
        okButton.Look.Caption.Text = settings.ButtonText;
        okButton.Look.Caption.Object.Active = true;
        Tell("New popup");
        OnHide += () => Tell("Hidden");
    }

    protected override void BuildButtons(Rect content)
    {
        EnterButton = okButton = content.AddButtonRow(ButtonSize.Dialog).Add("Ok", "", Palette.Orange, HandleClick);
        loadingIndicator = content.AddSpinner("Loading", 64).PinCenter(At.LowerRight, -52, 48, 64, 64).Object;
        loadingIndicator.Active = false;
    }

    /// <summary>Only the first click counts.</summary>
    private void HandleClick()
    {
        if (clickHandled)
            return;
        clickHandled = true;
        Tell("Clicked");
        if (settings.HidePopupDelay > 0)
        {
            loadingIndicator.Active = true;
            Show.Tweens.After(settings.HidePopupDelay, () => windowModel.Hide(this), unscaled: true);
        }
        settings.ClickAction?.Invoke();
        if (settings.HidePopupDelay <= 0)
            windowModel.Hide(this);
    }

    private void Tell(string what)
        => Show.Log.Info($"[UniversalPopupWindow] {what}: '{settings.Title}' {Object.Number}, button '{settings.ButtonText}'");
}
