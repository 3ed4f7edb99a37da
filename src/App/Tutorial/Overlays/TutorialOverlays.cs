using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// <summary>Builds the canvases of the tutorial's overlays. Only the fade catches touches.</summary>
public static class TutorialOverlays
{
    /// <summary>Above windows and tooltips, below popups and the quit question.</summary>
    private const int SortingOrder = 180;

    /// <summary>Above the match's controls and below the loading picture, which uncovers the opening card along with the woods.</summary>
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

    /// <summary>Where a control of any canvas lies on the overlay's canvas, in units of that canvas from its lower left corner.</summary>
    internal static Area AreaOf(Rect control, Rect overlay)
    {
        var area = control.ScreenArea;
        var scale = overlay.RootCanvas!.ScaleFactor;
        return new Area(area.Min / scale, area.Max / scale);
    }

    /// <summary>A still takes some frames to be ready, so it is drawn outside the window before an overlay needs it.</summary>
    private static void KeepReady(Rect screen, Still still) => screen.AddPicture("Ready", still).Rect.Pin(At.LowerLeft, -400, 0, 160, 160);
}
