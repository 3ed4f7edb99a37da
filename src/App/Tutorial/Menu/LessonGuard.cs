using Cairnfall.App.Meta.Screens;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tutorial;

/// Keeps the player inside a menu lesson. The fade blocks only while a button is framed; this view swallows the presses between
/// two frames, pins the focus to the framed button and keeps an open tooltip open.
public sealed class LessonGuard : KelView
{
    /// Above the overlays, below error popups and the quit question.
    private const int SortingOrder = 199;

    /// The shield reaches so far beyond the window, in canvas units: keys can press a button of a panel that is still sliding in.
    private const float Beyond = 10_000;

    [Inject] private readonly TutorialCheckpointManagerModel manager = null!;
    [Inject] private readonly FocusModel focus = null!;

    private SceneObject shield = null!;
    private bool wasInLesson;

    public TooltipView Tooltip => field ??= Show.Scenes.Find<TooltipView>(inactive: true)!;

    /// The root of the tutorial context, below which all overlays lie.
    private SceneObject Overlays => Object.Parent!;

    public static void Create(SceneObject root)
    {
        var canvas = Canvas.Create("LessonGuard", SortingOrder, root);
        var shield = canvas.Rect.AddRect("Shield").Fill(-Beyond, -Beyond, -Beyond, -Beyond).Object;
        shield.Add<TouchArea>();
        shield.Active = false;
        canvas.Object.Add(new LessonGuard { shield = shield });
    }

    /// Whether a click would reach the button if the tutorial's overlays were not there.
    public bool IsUncovered(KelButton button)
        => !FocusSearch.IsGone(button) && Show.Canvases.Survey().Hits(button.Object, button.Rect.ScreenArea.Center, through: Overlays);

    protected override void OnLateUpdate()
    {
        if (IsFilled)
            Confine(manager.RunningCheckpoint as MenuTutorialCPListener);
    }

    protected override void OnDisabled()
    {
        if (IsFilled)
            Confine(null);
    }

    private void Confine(MenuTutorialCPListener? checkpoint)
    {
        if (checkpoint is null && !wasInLesson)
            return;
        if (!wasInLesson)
            CloseQuestDrawer();
        wasInLesson = checkpoint is not null;
        shield.Active = checkpoint is { TakesPresses: false };
        focus.Pinned = checkpoint?.Framed;
        Tooltip.IsTutorialRunning = shield.Active || focus.Pinned is not null;
    }

    /// The drawer belongs to the menu's context, which may be gone.
    private static void CloseQuestDrawer()
    {
        if (Show.Scenes.Find<CloseQuestsPanelButton>() is { } close)
            close.ForceClick();
    }
}

public sealed class MenuLessonsModule : ContextModule
{
    public override void BindActors() => injectionBinder.BindFromScenes<LessonGuard>();
}
