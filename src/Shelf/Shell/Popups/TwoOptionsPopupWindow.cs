using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Asks the player a question; either button answers it.</summary>
public sealed class TwoOptionsPopupWindow : PopupWindow
{
    [Inject] private readonly WindowModel windowModel = null!;

    private ButtonRow buttons = null!;

    public void Setup(TwoOptionsPopupSettings settings)
    {
        Write(settings.Title, settings.Message, settings.CloseButtonEnabled, settings.SortingOrder);
        Add(settings.LeftButton);
        EnterButton = Add(settings.RightButton);
    }

    protected override void BuildButtons(Rect content) => buttons = content.AddButtonRow(ButtonSize.Dialog);

    private static Hue HueOf(PopupButtonColor color) => color switch
    {
        PopupButtonColor.Green => Palette.Green,
        PopupButtonColor.Red => Palette.Red,
        PopupButtonColor.Yellow => Palette.Gold,
        _ => Palette.Blue,
    };

    private KelButton Add(ButtonSettings button) => buttons.Add(button.ButtonText, button.ButtonText, HueOf(button.ButtonColor), () =>
    {
        button.ClickAction?.Invoke();
        windowModel.Hide(this);
    });
}
