namespace Cairnfall.Stage;

/// Focus and the way out. Closing a focused window raises focus lost, then quitting, then stores the preferences.
public sealed class Life(Log log)
{
    private volatile bool quitting;

    public bool HasFocus { get; private set; }

    /// The show ends with this frame.
    public bool IsQuitting => quitting;

    /// Everything has been told and stored; no further frame runs.
    public bool IsOver { get; internal set; }

    public event Action<bool>? FocusChanged;
    public event Action? Quitting;

    /// Raised if the system tells, else never.
    public event Action? LowMemory;

    /// Ends the show with this frame. The window's close button does the same; may be called inside a click.
    public void Quit() => quitting = true;

    /// The window tells it in step 2.
    public void SetFocus(bool focus)
    {
        if (focus == HasFocus)
            return;
        HasFocus = focus;
        log.Run(FocusChanged, focus);
    }

    public void TellLowMemory() => log.Run(LowMemory);

    internal void SayGoodbye()
    {
        SetFocus(false);
        log.Run(Quitting);
    }
}
