namespace Cairnfall.Stage;

/// Focus and the way out. Closing a focused window raises focus lost, then quitting, then stores the preferences.
public sealed class Life
{
    public bool HasFocus { get; private set; }

    /// The show ends with this frame.
    public bool IsQuitting { get; private set; }

    public event Action<bool>? FocusChanged;
    public event Action? Quitting;

    /// Raised if the system tells, else never.
    public event Action? LowMemory;

    /// Ends the show with this frame; may be called inside a click.
    public void Quit() => IsQuitting = true;

    /// The window tells it in step 2.
    public void SetFocus(bool focus)
    {
        if (focus == HasFocus)
            return;
        HasFocus = focus;
        FocusChanged?.Invoke(focus);
    }

    public void TellLowMemory() => LowMemory?.Invoke();

    internal void End()
    {
        SetFocus(false);
        Quitting?.Invoke();
    }
}
