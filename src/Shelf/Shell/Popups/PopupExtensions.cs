using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

public static class PopupExtensions
{
    public static TwoOptionsPopupWindow ShowTwoOptionsPopup(this WindowFactory windowFactory, TwoOptionsPopupSettings settings)
    {
        var made = windowFactory.CreateWindow<TwoOptionsPopupWindow>(window => window.Setup(settings));
        made.Show();
        return made.Instance;
    }

    public static void HidePopup(this WindowModel windowModel, Window? window)
    {
        if (window is not null)
            windowModel.Hide(window);
    }
}
