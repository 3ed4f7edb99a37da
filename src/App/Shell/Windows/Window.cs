using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// How much of what lies below a window can be seen.
public enum WindowFadeMode { None, Fade, Full }

/// A screen, a dialog or a popup. WindowFactory makes it, WindowModel shows and hides it, and then it is gone.
/// What it injects must be shared: windows live in the root context, whichever context opens them.
public abstract class Window : KelView
{
    /// Touches outside the window reach nothing below it.
    public bool BlockInput { get; protected init; } = true;

    /// Nothing below it is drawn.
    public bool IsFullScreen { get; protected init; }

    /// Closes when a full-screen window opens by itself, such as a match's result, which would cover it and later give it back.
    public bool YieldsToScreens { get; protected set; }

    public WindowFadeMode FadeMode { get; protected set; } = WindowFadeMode.Fade;

    /// A click on the fade closes the window.
    public bool HideOnFadeClick { get; protected init; }

    /// The window's first focus, back button, tabs and shortcuts. It is enabled while the window is shown.
    public FocusScope Focus { get; } = new() { Enabled = false };

    /// The button that has the focus at first; setting it again moves the focus there.
    public KelButton? EnterButton { get => Focus.First; set => Focus.First = value; }

    /// The button that back presses; by default the window's first CloseWindowButton.
    public KelButton? BackButton { get => Focus.Back; set => Focus.Back = value; }

    /// Overrides the default colour of the fade.
    public Color? FadeColor { get; protected init; }

    /// The A/B test variant that this player sees; usually empty.
    public string Variant { get; internal set; } = "";

    public event Action? OnShow;
    public event Action? OnHide;

    public Rect Rect => Object.Get<Rect>()!;
    public Canvas Canvas => Object.Get<Canvas>()!;
    public CanvasGroup CanvasGroup => Object.Get<CanvasGroup>()!;

    private WindowAnimation Animation => Object.Get<WindowAnimation>()!;

    /// Builds the window's content. It runs before the window wakes, so nothing is injected yet.
    protected internal abstract void Build(Rect window);

    /// Returns the animation's length in seconds.
    internal float Appear()
    {
        var duration = Animation.Show();
        Focus.Enabled = true;
        Focus.ComeToLight();
        OnShow?.Invoke();
        return duration;
    }

    /// While it fades out, its buttons get no touch: a second click must not pay again. In the menu it also shields what lies below.
    /// Over a match touches pass through at once, or a dash would be lost.
    internal float Disappear(bool instant)
    {
        if (BlockInput || IsFullScreen)
            FocusScope.Uncover(Focus);
        Focus.Enabled = false;
        var duration = instant ? 0 : Animation.Hide();
        if (Focus.IsOverMatch)
            CanvasGroup.CatchesTouches = false;
        else if (duration > 0)
            Rect.AddRect("Shield").Object.Add<TouchArea>();
        OnHide?.Invoke();
        return duration;
    }

    internal void SetVisible(bool visible) => Canvas.Enabled = visible;
}
