using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// Dims the map behind the quest drawer; a click on it closes the drawer.
public sealed class MapFadeView : KelButton
{
    private const float Seconds = 0.25f;

    private static readonly PanelLook shade = new(Palette.Shade.WithAlpha(0.5f)) { Radius = 0 };

    private Panel Image => Object.Get<Panel>()!;

    public static MapFadeView Create(Rect parent)
    {
        var fade = parent.AddPanel("MapFade", shade, catchesTouches: true).Object.Add(new MapFadeView { TakesFocus = false });
        fade.SetFade(false, animate: false);
        return fade;
    }

    public void SetFade(bool fadeActive, bool animate)
    {
        Show.Tweens.Kill(Image);
        Object.Active = fadeActive || animate && Object.Active;
        if (animate)
            Image.TweenAlpha(fadeActive ? 1 : 0, Seconds).Unscaled().OnDone(() => Object.Active = fadeActive);
        else
            Image.Alpha = fadeActive ? 1 : 0;
    }
}

public sealed class MapFadeMediator : KelButtonMediator<MapFadeView>
{
    [Inject] private readonly ToggleQuestsPanelSignal toggleQuestsPanelSignal = null!;

    public override void OnRegister()
    {
        base.OnRegister();
        toggleQuestsPanelSignal.AddListener(isOpen => view.SetFade(isOpen, animate: true), this);
    }

    protected override void OnClick() => toggleQuestsPanelSignal.Dispatch(false);
}
