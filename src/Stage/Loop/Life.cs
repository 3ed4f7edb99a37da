namespace Cairnfall.Stage;

/// The application's focus and quit events. Closing a focused window raises focus lost, then quitting, then stores the preferences.
public sealed class Life(Log log)
{
    private volatile bool quitting;

    /// What the window reported last; null until its first report.
    private bool? focus;

    /// True until the window reports otherwise, so a show without a window always has it.
    public bool HasFocus => focus ?? true;

    /// The show ends with this frame.
    public bool IsQuitting => quitting;

    /// The quit events have run and the preferences are stored; no further frame runs.
    public bool IsOver { get; internal set; }

    public event Action<bool>? FocusChanged;
    public event Action? Quitting;

    /// An exception that nothing caught ends the process after this. Raised on the failing thread, which may be any.
    public event Action<Exception>? Dying;

    /// Raised only on systems that report it.
    public event Action? LowMemory;

    /// Ends the show with this frame. The window's close button does the same; may be called inside a click.
    public void Quit() => quitting = true;

    /// Called by the window in step 2.
    public void SetFocus(bool hasFocus)
    {
        if (hasFocus == focus)
            return;
        focus = hasFocus;
        log.Run(FocusChanged, hasFocus);
    }

    public void TellDying(Exception exception) => log.Run(Dying, exception);

    public void TellLowMemory() => log.Run(LowMemory);

    internal void SayGoodbye()
    {
        SetFocus(false);
        log.Run(Quitting);
    }
}
