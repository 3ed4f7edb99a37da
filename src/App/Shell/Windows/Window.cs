using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// How much of what lies below a window can be seen.
public enum WindowFadeMode { None, Fade, Full }

/// A screen, a dialog or a popup. WindowFactory makes it, WindowModel shows and hides it, and then it is gone.
/// What it injects must be shared: windows stand in the root context, whoever opens them.
public abstract class Window : KelView
{
    /// Touches beside it reach nothing below.
    public bool BlockInput { get; protected init; } = true;

    /// Nothing below it is drawn.
    public bool IsFullScreen { get; protected init; }

    public WindowFadeMode FadeMode { get; protected set; } = WindowFadeMode.Fade;

    /// A touch beside it closes it.
    public bool HideOnFadeClick { get; protected init; }

    /// Enter presses it.
    public KelButton? EnterButton { get; protected set; }

    /// Escape closes it.
    public virtual bool CanGoBack => HideOnFadeClick;

    /// In place of the usual one.
    public Color? FadeColor { get; protected init; }

    /// The variant of an A/B test that this player sees; none for nearly everybody.
    public string Variant { get; internal set; } = "";

    public event Action? OnShow;
    public event Action? OnHide;

    public Rect Rect => Object.Get<Rect>()!;
    public Canvas Canvas => Object.Get<Canvas>()!;
    public CanvasGroup CanvasGroup => Object.Get<CanvasGroup>()!;

    private WindowAnimation Animation => Object.Get<WindowAnimation>()!;

    /// Puts everything on the window that belongs there. It is still asleep: nothing is injected yet.
    protected internal abstract void Build(Rect window);

    /// Returns how many seconds it takes.
    internal float Appear()
    {
        var duration = Animation.Show();
        OnShow?.Invoke();
        return duration;
    }

    /// From now on it still catches touches, but hands none to its buttons: a second click must not pay again.
    internal float Disappear(bool instant)
    {
        var duration = instant ? 0 : Animation.Hide();
        if (duration > 0)
            Rect.AddRect("Shield").Object.Add<TouchArea>();
        OnHide?.Invoke();
        return duration;
    }

    internal void SetVisible(bool visible) => Canvas.Enabled = visible;
}
