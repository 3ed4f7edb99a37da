using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// A screen over which the quest drawer may be shown. Every other screen hides it.
public interface IQuestsHost
{
    bool ShowsQuests { get; }

    /// The middle of the drawer's handle, from the middle of the page's lower edge. Null: at the window's right edge.
    Vector2? QuestsHandle => null;
}

/// The canvas of everything about quests. There is one, for the main menu and the map.
public sealed class QuestDrawerView : KelView
{
    public required SceneObject Content { get; init; }
    public required ToggleQuestsPanelButton Handle { get; init; }

    public static void Create(SceneObject menu)
    {
        var canvas = Canvas.Create("Quests", MenuLayers.Drawer, menu);
        var content = canvas.Rect.AddRect("Content");
        MapFadeView.Create(content);
        var close = content.AddPage().AddBackButton<CloseQuestsPanelButton>("CloseQuests");

        // As high as a page and as wide as the window: the drawer comes from the window's edge.
        var band = content.AddRect("Band");
        (band.AnchorMin, band.AnchorMax) = (At.Left, At.Right);
        band.SizeDelta = new Vector2(0, MenuLayout.PageHeight);
        var handle = ToggleQuestsPanelButton.Create(band);
        QuestsPanelView.Create(band, handle, close);
        QuestsNotificationContainer.Create(band);
        ClaimQuestAnimation.Create(content.AddPage());
        canvas.Object.Add(new QuestDrawerView { Content = content.Object, Handle = handle });
    }
}

public sealed class QuestDrawerMediator : KelMediator<QuestDrawerView>
{
    [Inject] private readonly WindowModel windowModel = null!;

    /// The uppermost screen decides; a dialog only lies over the drawer.
    public override void OnUpdate()
    {
        var windows = windowModel.GetAllWindows();
        var top = windows.Count - 1;
        while (top >= 0 && !windows[top].IsFullScreen)
            top--;
        var host = top < 0 ? null : windows[top] as IQuestsHost;
        view.Content.Active = top < 0 || host is { ShowsQuests: true };
        if (view.Content.Active)
            view.Handle.StandAt(host?.QuestsHandle);
    }
}

/// Dims what lies beside the open drawer; a click on it closes the drawer.
public sealed class MapFadeView : KelButton
{
    private const float Seconds = 0.25f;

    private static readonly PanelLook dim = new(Palette.Shade.WithAlpha(0.6f)) { Radius = 0 };

    public static void Create(Rect parent)
    {
        var fade = parent.AddPanel("QuestsFade", dim, catchesTouches: true).Object;
        fade.Add<CanvasGroup>();
        fade.Add(new MapFadeView { TakesFocus = false }).SetFade(false, animate: false);
    }

    public void SetFade(bool fadeActive, bool animate)
    {
        var group = Object.Get<CanvasGroup>()!;
        Show.Tweens.Kill(group);
        Object.Active |= fadeActive;
        if (animate)
        {
            group.TweenAlpha(fadeActive ? 1 : 0, Seconds).OnDone(() => Object.Active = fadeActive);
            return;
        }
        group.Alpha = fadeActive ? 1 : 0;
        Object.Active = fadeActive;
    }
}

public sealed class MapFadeMediator : KelButtonMediator<MapFadeView>
{
    [Inject] private readonly ToggleQuestsPanelSignal toggleSignal = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        toggleSignal.AddListener(isOpen => view.SetFade(isOpen, animate: true), this);
    }

    protected override void OnClick() => toggleSignal.Dispatch(false);
}

/// Lies over the screen's back button while the drawer is open, so back closes the drawer first.
public sealed class CloseQuestsPanelButton : KelButton;

public sealed class CloseQuestsPanelButtonMediator : KelButtonMediator<CloseQuestsPanelButton>
{
    [Inject] private readonly ToggleQuestsPanelSignal toggleSignal = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        toggleSignal.AddListener(isOpen => view.Object.Active = isOpen, this);
        view.Object.Active = false;
    }

    protected override void OnClick() => toggleSignal.Dispatch(false);
}
