using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// Builds the canvas of the tutorial's overlays. Only the fade catches touches.
public static class TutorialOverlays
{
    /// Above windows and tooltips, below popups and the quit question.
    private const int SortingOrder = 180;

    public static void Create(SceneObject parent)
    {
        var screen = Canvas.Create("Overlays", SortingOrder, parent).Rect;
        TutorialFadeView.Create(screen);
        TutorialPhoneView.Create(screen);
        TutorialTipView.Create(screen);
        TutorialHandView.Create(screen, LessonSignsView.Create(screen));
        TutorialInfoText.Create(screen);
    }

    /// Where a control of any canvas lies on the overlay's, in canvas units from the lower left corner.
    internal static Area AreaOf(Rect control, Rect overlay)
    {
        var area = control.ScreenArea;
        var scale = overlay.RootCanvas!.ScaleFactor;
        return new Area(area.Min / scale, area.Max / scale);
    }
}
