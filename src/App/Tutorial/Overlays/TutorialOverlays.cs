using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// Builds the canvases of the tutorial's overlays. Only the fade catches touches.
public static class TutorialOverlays
{
    /// Above windows and tooltips, below popups and the quit question.
    private const int SortingOrder = 180;

    /// Above the match's controls and below the loading picture, which uncovers the opening card together with the woods.
    private const int OpeningOrder = 20;

    public static void Create(SceneObject parent)
    {
        TutorialPhoneView.Create(Canvas.Create("Opening", OpeningOrder, parent).Rect);
        var screen = Canvas.Create("Overlays", SortingOrder, parent).Rect;
        TutorialFadeView.Create(screen);
        TutorialTipView.Create(screen);
        TutorialHandView.Create(screen, LessonSignsView.Create(screen));
        TutorialInfoText.Create(screen);
        foreach (var still in (Still[])[HeroStills.OfWizard.Face, Mitten.Up, Mitten.Down])
            KeepReady(screen, still);
    }

    /// Where a control of any canvas lies on the overlay's canvas, in units of that canvas from its lower left corner.
    internal static Area AreaOf(Rect control, Rect overlay)
    {
        var area = control.ScreenArea;
        var scale = overlay.RootCanvas!.ScaleFactor;
        return new Area(area.Min / scale, area.Max / scale);
    }

    /// A still is ready some frames after it is first drawn. It is drawn outside the window here, so that its overlay need not wait for it.
    private static void KeepReady(Rect screen, Still still) => screen.AddPicture("Ready", still).Rect.Pin(At.LowerLeft, -400, 0, 160, 160);
}
