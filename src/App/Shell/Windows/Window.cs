using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>How much of what lies below a window can be seen.</summary>
public enum WindowFadeMode { None, Fade, Full }

/// <summary>
/// A screen, a dialog or a popup. WindowFactory makes it, WindowModel shows and hides it, and then it is gone.
/// What it injects must be shared: windows live in the root context, whichever context opens them.
/// </summary>
public abstract class Window : KelView
{
    /// <summary>Touches outside the window reach nothing below it.</summary>
    public bool BlockInput { get; protected init; } = true;

    /// <summary>Nothing below it is drawn.</summary>
    public bool IsFullScreen { get; protected init; }

    /// <summary>Closes when a full-screen window opens by itself, such as a match's result, instead of coming back after it.</summary>
    public bool YieldsToScreens { get; protected set; }

    public WindowFadeMode FadeMode { get; protected set; } = WindowFadeMode.Fade;

    public bool HideOnFadeClick { get; protected init; }

    /// <summary>The window's first focus, back button, tabs and shortcuts. It is enabled while the window is shown.</summary>
    public FocusScope Focus { get; } = new() { Enabled = false };

    /// <summary>The button with the initial focus; setting it again moves the focus there.</summary>
    public KelButton? EnterButton { get => Focus.First; set => Focus.First = value; }

    /// <summary>Pressed by Escape and by the right face button of a gamepad. By default the window's first CloseWindowButton.</summary>
    public KelButton? BackButton { get => Focus.Back; set => Focus.Back = value; }

    /// <summary>Overrides the default colour of the fade.</summary>
    public Color? FadeColor { get; protected init; }

    /// <summary>The A/B test variant that this player sees; usually empty.</summary>
    public string Variant { get; internal set; } = "";

    public event Action? OnShow;
    public event Action? OnHide;

    public Rect Rect => Object.Get<Rect>()!;
    public Canvas Canvas => Object.Get<Canvas>()!;
    public CanvasGroup CanvasGroup => Object.Get<CanvasGroup>()!;

    private WindowAnimation Animation => Object.Get<WindowAnimation>()!;

    /// <summary>Builds the window's content. It runs before the window wakes, so nothing is injected yet.</summary>
    protected internal abstract void Build(Rect window);

    /// <summary>Returns the animation's length in seconds.</summary>
    internal float Appear()
    {
        var duration = Animation.Show();
        Focus.Enabled = true;
        Focus.ComeToLight();
        OnShow?.Invoke();
        return duration;
    }

    /// <summary>
    /// While it fades out, its buttons get no touch: a second click must not pay again. In the menu it also shields what lies below.
    /// Over a match touches pass through at once, or a dash would be lost.
    /// </summary>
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
