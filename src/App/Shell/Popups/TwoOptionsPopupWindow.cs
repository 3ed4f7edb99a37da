using Cairnfall.Stage;

namespace Cairnfall.App;

/// Asks the player a question; either button answers it.
public sealed class TwoOptionsPopupWindow : PopupWindow
{
    private const float ButtonWidth = 300;

    [Inject] private readonly WindowModel windowModel = null!;

    private Rect buttons = null!;

    public void Setup(TwoOptionsPopupSettings settings)
    {
        Write(settings.Title, settings.Message, settings.CloseButtonEnabled, settings.SortingOrder);
        Add(settings.LeftButton, At.LowerLeft, 24);
        EnterButton = Add(settings.RightButton, At.LowerRight, -24);
    }

    protected override void BuildButtons(Rect content) => buttons = content;

    private KelButton Add(ButtonSettings settings, System.Numerics.Vector2 at, float x)
    {
        var button = buttons.AddButton<KelButton>(settings.ButtonText, settings.ButtonText, settings.ButtonColor);
        button.Rect.Pin(at, x, 4, ButtonWidth, 88);
        button.OnClick += () =>
        {
            settings.ClickAction?.Invoke();
            windowModel.Hide(this);
        };
        return button;
    }
}
