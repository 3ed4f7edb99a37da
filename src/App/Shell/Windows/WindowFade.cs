using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The dimming layer directly under the top window; a click on it can close that window.</summary>
public sealed class WindowFade : Behaviour, IPointerClick
{
    /// <summary>In seconds of unscaled time.</summary>
    private const float FadeDuration = 0.15f;

    private const float FadeAmount = 0.65f;

    private static readonly Color defaultFadeColor = Palette.Shade;

    private Window? topWindow;

    public event Action? OnShow;
    public event Action? OnHide;

    /// <summary>Raised only if the top window has HideOnFadeClick.</summary>
    public event Action? OnClick;

    private Panel Image => Object.Get<Panel>()!;

    public void Refresh(int count, Window? top)
    {
        topWindow = top;
        Show.Tweens.Kill(Image);
        if (count > 0 && top is not (null or { BlockInput: false, FadeMode: WindowFadeMode.None }))
            Cover(top);
        else
            Uncover();
    }

    void IPointerClick.PointerClick(Touch touch)
    {
        if (topWindow is { HideOnFadeClick: true } && !topWindow.Focus.Refuses())
            OnClick?.Invoke();
    }

    protected override void OnWake()
    {
        Image.Color = defaultFadeColor.WithAlpha(0);
        Image.Enabled = false;
    }

    private void Cover(Window top)
    {
        StandBelow(top.Object);
        var color = top.FadeColor ?? defaultFadeColor;
        var amount = top.FadeMode switch { WindowFadeMode.None => 0, WindowFadeMode.Fade => FadeAmount, _ => 1 };
        Image.Enabled = true;
        Image.CatchesTouches = top.BlockInput;
        Image.TweenColor(color.WithAlpha(amount), FadeDuration).Unscaled();
        OnShow?.Invoke();
    }

    private void Uncover()
    {
        Image.CatchesTouches = false;
        Image.TweenAlpha(0, FadeDuration).Unscaled().OnDone(() => Image.Enabled = false);
        OnHide?.Invoke();
    }

    /// <summary>The place cannot be counted from the open windows, because those that are still closing lie between them.</summary>
    private void StandBelow(SceneObject top)
    {
        var place = top.SiblingIndex;
        Object.SiblingIndex = Object.SiblingIndex < place ? place - 1 : place;
    }
}
