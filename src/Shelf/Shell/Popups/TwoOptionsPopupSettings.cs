namespace Cairnfall.Shelf;

public sealed record TwoOptionsPopupSettings(ButtonSettings LeftButton, ButtonSettings RightButton)
{
    public string Title { get; init; } = "";
    public string Message { get; init; } = "";
    public bool CloseButtonEnabled { get; init; }
    public int? SortingOrder { get; init; }
}

public enum PopupButtonColor { Blue, Green, Red, Yellow }

public sealed record ButtonSettings(string ButtonText, Action? ClickAction = null)
{
    public PopupButtonColor ButtonColor { get; init; }
}
